import { Directive, ElementRef, inject } from '@angular/core';

const amount = /^\d*\.?\d{0,2}$/;

/**
 * Keeps the text of an input a number with at most two decimals. The text itself is judged, since the keyboards of
 * phones tell no keys, and a paste has none. It works on `<input>` and on the controls that hold one.
 */
@Directive({ selector: '[appTwoDigitDecimaNumber]' })
export class TwoDigitDecimaNumberDirective {
  private before: { text: string; caret: number | null } = { text: '', caret: 0 };

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // While the event comes down: before the control or a form reads the text.
    host.addEventListener('beforeinput', ({ target }) => this.remember(target as HTMLInputElement), true);
    host.addEventListener('input', (event) => this.judge(event.target as HTMLInputElement, event), true);
  }

  private remember({ value, selectionEnd }: HTMLInputElement): void {
    this.before = { text: value, caret: selectionEnd };
  }

  private judge(input: HTMLInputElement, { inputType, data }: Partial<InputEvent>): void {
    // A minus may be typed, but no digit while it stays.
    const always = data === '-' || inputType?.startsWith('delete');
    if (always || amount.test(input.value)) return;
    const { text, caret } = this.before;
    input.value = text;
    if (caret !== null) input.setSelectionRange(caret, caret);
  }
}
