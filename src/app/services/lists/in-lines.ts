import { computed, linkedSignal } from '@angular/core';

import { Key, PagedList, ShownList } from './paged-list';

/** The same list as a grid with so many columns: each row is a line of it. What is `wide` has a line to itself. */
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
      // A new row moves all others by a place: a line stays the same while it has the row that it was known by.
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
