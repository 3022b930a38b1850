/** Reads JSON text that the back end has put inside a reply; undefined when it holds nothing that can be read. */
export function parseJson(text: string | null | undefined): unknown {
  try {
    return (JSON.parse(text ?? '') as unknown) ?? undefined;
  } catch {
    return undefined;
  }
}
