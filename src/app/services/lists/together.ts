import { computed, Signal } from '@angular/core';

interface Awaited {
  readonly isLoading: Signal<boolean>;
}

/** A list that shows once these others are there, too, or have failed: no part of the page moves another one. */
export function together<List extends Awaited>(list: List, ...others: Awaited[]): List {
  return { ...list, isLoading: computed(() => [list, ...others].some(({ isLoading }) => isLoading())) };
}
