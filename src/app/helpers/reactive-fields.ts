import { signal } from '@angular/core';

/**
 * Makes a class with these fields. They are read and written like plain fields, but are signals inside: a template that shows one
 * is updated when it changes.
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
