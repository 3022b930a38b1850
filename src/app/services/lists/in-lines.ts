import { computed, linkedSignal } from '@angular/core';

import { Key, PagedList, ShownList } from './paged-list';

/**
 * Shows a list as a grid: each row of the new list is a line with this number of columns. A row that `isWide` has a line to
 * itself.
 */
export function inLines<Row>(
  list: PagedList<Row>,
  columns: () => number,
  isWide: (row: Row) => boolean = () => false,
): ShownList<readonly Row[]> {
  const lines = computed(() => {
    const lines: Row[][] = [];
    let open: Row[] = [];
    for (const row of list.rows()) {
      if (!open.length || open.length === columns() || isWide(row)) lines.push((open = []));
      open.push(row);
      if (isWide(row)) open = [];
    }
    return lines;
  });
  const keys = new WeakMap<readonly Row[], Key>();
  const rows = linkedSignal<Row[][], Row[][]>({
    source: lines,
    computation: (lines, before) => {
      // A new row moves all others by one place. Each line keeps its key as long as it has the row with that key, so that it is
      // not drawn again.
      const known = new Set(before?.value.map((line) => keys.get(line)));
      lines.forEach((line, at) => {
        const own = line.map((row) => list.keyOf(row, at));
        keys.set(line, own.find((key) => known.has(key)) ?? own[0] ?? at);
      });
      return lines;
    },
  });
  return { ...list, rows, keyOf: (line, at) => keys.get(line) ?? at };
}
