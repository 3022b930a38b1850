/** A detail that its author may have left out. */
export function orNotAvailable(value: string | number | null | undefined): string | number {
  if (!value) return 'N/A';
  return value;
}
