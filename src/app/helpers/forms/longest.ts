/** The letters that a field takes at most. What was stored before there was a limit can be corrected, too. */
export function longest(limit: number, stored: string | undefined): number {
  return Math.max(limit, stored?.length ?? 0);
}
