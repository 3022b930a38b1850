import { Directive, ElementRef, inject } from '@angular/core';

import { sayAtField } from './say-at-field';
import { latinDigits, readAmount } from './typed-number';

const TAKES = 'Digits and two decimals at most, such as 12.50.';

const plain = /^\d*\.?\d{0,2}$/;
/** Thousands that are still being typed. */
const unfinished = /^\d{1,3}(,\d{2,3})+,\d{0,2}$/;

function isAmount(text: string): boolean {
  return plain.test(text) || unfinished.test(text) || plain.test(readAmount(text) ?? '-');
}

/** Keys that do something whatever the text is. The last is all that the keyboards of phones tell. */
const free = ['Backspace', 'Tab', 'End', 'Home', '-', 'ArrowLeft', 'ArrowRight', 'Del', 'Delete', 'Unidentified'];

/**
 * Keeps the text of an input a number with at most two decimals, for `readAmount`. Keys are judged before they type; the text
 * is, too, since a paste has no keys. Who leaves the field sees how it was read. It works on `<input>` and on the controls
 * that hold one.
 */
@Directive({
  selector: '[appTwoDigitDecimaNumber]',
  host: { '(keydown)': 'onKeyDown($event)', '(focusout)': 'showAmount($event)' },
})
export class TwoDigitDecimaNumberDirective {
  private before: { text: string; caret: number | null } = { text: '', caret: 0 };

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // While the event comes down: before the control or a form reads the text.
    host.addEventListener('beforeinput', ({ target }) => this.remember(target as HTMLInputElement), true);
    host.addEventListener('input', (event) => this.judge(event.target as HTMLInputElement, event), true);
  }

  /** Also cancels what types nothing: Enter would send the form. */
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
