import { Directive, ElementRef, inject } from '@angular/core';

import { sayAtField } from './say-at-field';
import { latinDigits, readAmount } from './typed-number';

const TAKES = 'Digits and two decimals at most, such as 12.50.';

const plain = /^\d*\.?\d{0,2}$/;
/** An amount whose thousands are still being typed, such as "1,500,0". */
const unfinished = /^\d{1,3}(,\d{2,3})+,\d{0,2}$/;

function isAmount(text: string): boolean {
  return plain.test(text) || unfinished.test(text) || plain.test(readAmount(text) ?? '-');
}

/** These keys are always allowed. The keyboards of phones report every key as "Unidentified". */
const free = ['Backspace', 'Tab', 'End', 'Home', '-', 'ArrowLeft', 'ArrowRight', 'Del', 'Delete', 'Unidentified'];

/**
 * Allows only numbers with at most two decimals, in any way of writing that `readAmount` can read. It checks each key, and then
 * the text, since a paste and the keyboards of phones report no keys. When the member leaves the field, the amount is shown as it
 * was read. It works on `<input>` and on controls that contain one.
 */
@Directive({
  selector: '[appTwoDigitDecimaNumber]',
  host: { '(keydown)': 'onKeyDown($event)', '(focusout)': 'showAmount($event)' },
})
export class TwoDigitDecimaNumberDirective {
  private before: { text: string; caret: number | null } = { text: '', caret: 0 };

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The listeners run in the capture phase, before the control or a form reads the text.
    host.addEventListener('beforeinput', ({ target }) => this.remember(target as HTMLInputElement), true);
    host.addEventListener('input', (event) => this.judge(event.target as HTMLInputElement, event), true);
  }

  /** Keys such as Enter are cancelled, too: Enter would send the form. */
  protected onKeyDown(event: KeyboardEvent): void {
    const { key, ctrlKey, metaKey } = event;
    if (free.includes(key) || ctrlKey || metaKey) return;
    const { value, selectionStart, selectionEnd } = event.target as HTMLInputElement;
    const start = value.slice(0, selectionStart ?? value.length);
    const end = value.slice(selectionEnd ?? value.length);
    if (key !== ' ' && isAmount(latinDigits(start + (key === 'Decimal' ? '.' : key) + end))) return;
    event.preventDefault();
    if (key.length === 1) sayAtField(event.target, TAKES);
  }

  protected showAmount({ target }: Event): void {
    if (!(target instanceof HTMLInputElement)) return;
    const amount = readAmount(target.value);
    if (amount === undefined || amount === target.value) return;
    target.value = amount;
    target.dispatchEvent(new Event('input', { bubbles: true }));
  }

  private remember({ value, selectionEnd }: HTMLInputElement): void {
    this.before = { text: value, caret: selectionEnd };
  }

  private judge(input: HTMLInputElement, { inputType, data }: Partial<InputEvent>): void {
    // A minus may be typed, but no digit while it stays.
    const always = data === '-' || !!inputType?.startsWith('delete');
    const typed = { text: latinDigits(input.value).trim(), caret: input.selectionStart };
    const isTaken = always || isAmount(typed.text);
    const { text, caret } = isTaken ? typed : this.before;
    if (!isTaken) sayAtField(input, TAKES);
    if (text === input.value) return;
    input.value = text;
    if (caret !== null) input.setSelectionRange(caret, caret);
  }
}
