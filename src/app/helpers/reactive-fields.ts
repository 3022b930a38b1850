import { signal } from '@angular/core';

/**
 * A class whose plain fields start with the given values. Any code reads and writes them directly, and a template that
 * shows one repaints when it changes.
 */
export function reactiveFields<Fields extends object>(initial: Fields): new () => Fields {
  class ReactiveFields {
    constructor() {
      for (const [name, start] of Object.entries(initial)) {
        const field = signal<unknown>(start);
        Object.defineProperty(this, name, { get: field, set: (value) => field.set(value), enumerable: true });
      }
    }
  }
  return ReactiveFields as new () => Fields;
}
