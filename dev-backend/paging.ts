/** One page of a list; the first is 1. */
export function pageOf<Row>(rows: readonly Row[], page: number | string, size = 10): Row[] {
  const end = Math.max(Number(page), 1) * size;
  return rows.slice(end - size, end);
}
