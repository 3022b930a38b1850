/** Calls a method for all who watch a live session. */
export interface HubConnection {
  invoke(method: string, ...values: unknown[]): unknown;
}

/** What the back end has accepted stands, also when the others don't hear of it. */
export async function tellHub(connection: HubConnection, method: string, ...values: unknown[]): Promise<void> {
  try {
    await connection.invoke(method, ...values);
  } catch {
    // Nobody waits for an answer.
  }
}
