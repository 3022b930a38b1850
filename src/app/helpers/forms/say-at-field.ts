import type {} from '@ionic/core';

/** Tells below an input what it takes, when it has left something out. */
export function sayAtField(input: EventTarget | null, text: string): void {
  const field = input instanceof HTMLInputElement && input.closest('ion-input');
  if (field) field.helperText = text;
}
