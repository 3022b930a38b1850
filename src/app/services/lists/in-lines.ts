import { computed } from '@angular/core';

import { PagedList, ShownList } from './paged-list';

/** The same list as a grid with so many columns: each row is a line of it. What is `wide` has a line to itself. */
export function inLines<Row>(
  list: PagedList<Row>,
  columns: () => number,
  isWide: (row: Row) => boolean = () => false,
): ShownList<readonly Row[]> {
  const rows = computed(() => {
    const lines: Row[][] = [];
    let open: Row[] = [];
    for (const row of list.rows()) {
      if (!open.length || open.length === columns() || isWide(row)) lines.push((open = []));
      open.push(row);
      if (isWide(row)) open = [];
    }
    return lines;
  });
  const keyOf = ([first]: readonly Row[], at: number) => (first === undefined ? at : list.keyOf(first, at));
  return { ...list, rows, keyOf };
}
