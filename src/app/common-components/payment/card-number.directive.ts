import { Directive, ElementRef, inject } from '@angular/core';

import { latinDigits } from '../../helpers/forms/typed-number';

const MOST_DIGITS = 16;

const digitsOf = (text: string) => latinDigits(text).replace(/\D/g, '').slice(0, MOST_DIGITS);

/** As it is printed on the card. */
export function inFours(number: string): string {
  return number.replace(/\d{4}(?=\d)/g, '$& ');
}

/** Keeps the text of a field a card number. The caret stays where the member corrects a digit. */
@Directive({ selector: '[appCardNumber]' })
export class CardNumberDirective {
  constructor() {
    // Captured, the event comes here before the field itself, and those who listen to it, read the text.
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener('input', (event) => this.group(event), {
      capture: true,
    });
  }

  private group({ target }: Event): void {
    if (!(target instanceof HTMLInputElement)) return;
    const text = inFours(digitsOf(target.value));
    if (text === target.value) return;
    const caret = inFours(digitsOf(target.value.slice(0, target.selectionStart ?? undefined))).length;
    target.value = text;
    target.setSelectionRange(caret, caret);
  }
}
