/** Rounds a sum of money to two decimals: 0.1 + 0.2 is 0.30000000000000004. */
export function toCents(value: number): number {
  return Math.round(value * 100) / 100;
}
