/** The most letters that a field takes. A stored text may be longer than the limit: it can still be edited. */
export function longest(limit: number, stored: string | undefined): number {
  return Math.max(limit, stored?.length ?? 0);
}
