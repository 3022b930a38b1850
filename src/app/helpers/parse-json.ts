/** Reads JSON text that was stored or came inside a record; undefined when it holds nothing that can be read. */
export function parseJson(text: string | null | undefined): unknown {
  try {
    return (JSON.parse(text ?? '') as unknown) ?? undefined;
  } catch {
    return undefined;
  }
}
