/** Sums of money must not show what binary fractions leave behind. */
export function toCents(value: number): number {
  return Math.round(value * 100) / 100;
}
