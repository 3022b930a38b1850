import { computed, linkedSignal, Signal } from '@angular/core';

interface Awaited {
  readonly isLoading: Signal<boolean>;
}

/** A list that shows once these others are there, too, or have failed: no part of the page moves another one. */
export function together<List extends Awaited>(list: List, ...others: Awaited[]): List {
  return { ...list, isLoading: computed(() => [list, ...others].some(({ isLoading }) => isLoading())) };
}

/** Until a list is there for the first time, or has failed: then placeholders stand for the sections among its rows, too. */
export function isFirstLoad({ isLoading }: Awaited): Signal<boolean> {
  return linkedSignal<boolean, boolean>({
    source: isLoading,
    computation: (loads, before) => loads && (before?.value ?? true),
  });
}
