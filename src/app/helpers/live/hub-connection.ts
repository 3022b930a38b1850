/** Calls a method for all who watch a live session. */
export interface HubConnection {
  invoke(method: string, ...values: unknown[]): unknown;
}

/** Tells the audience what has changed. If that fails, it is ignored: the change itself is done. */
export async function tellHub(connection: HubConnection, method: string, ...values: unknown[]): Promise<void> {
  try {
    await connection.invoke(method, ...values);
  } catch {
    // The back end has accepted the change already.
  }
}
