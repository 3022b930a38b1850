import type {} from '@ionic/core';

/** Shows a text below an input, for instance when characters were left out. */
export function sayAtField(input: EventTarget | null, text: string): void {
  const field = input instanceof HTMLInputElement && input.closest('ion-input');
  if (field) field.helperText = text;
}
