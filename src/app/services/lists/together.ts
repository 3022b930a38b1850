import { computed, linkedSignal, Signal } from '@angular/core';

interface Awaited {
  readonly isLoading: Signal<boolean>;
}

/** Shows a list only when the others are loaded, too, or have failed. So no part of the page moves another one. */
export function together<List extends Awaited>(list: List, ...others: Awaited[]): List {
  return { ...list, isLoading: computed(() => [list, ...others].some(({ isLoading }) => isLoading())) };
}

/**
 * True until a list is loaded for the first time, or has failed. Meanwhile, placeholders also stand for the sections among its
 * rows.
 */
export function isFirstLoad({ isLoading }: Awaited): Signal<boolean> {
  return linkedSignal<boolean, boolean>({
    source: isLoading,
    computation: (loads, before) => loads && (before?.value ?? true),
  });
}
