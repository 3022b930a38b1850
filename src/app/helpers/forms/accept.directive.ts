import { booleanAttribute, Directive, ElementRef, inject, input } from '@angular/core';

import { sayAtField } from './say-at-field';
import { latinDigits } from './typed-number';

/**
 * Keeps characters out of a field: `<ion-input appAccept="A-Za-z0-9" refusePaste>`. It judges the text, not the keys,
 * since the keyboards of phones report none.
 */
@Directive({
  selector: '[appAccept]',
  host: {
    '(focusin)': 'remember($event)',
    '(paste)': 'judgePaste($event)',
    '(compositionend)': 'judgeComposed($event)',
  },
})
export class AcceptDirective {
  /** Characters and ranges, as between the square brackets of a regular expression. */
  readonly appAccept = input.required<string>();
  /** One more character, which the text holds only once: the decimal point. */
  readonly once = input('');
  readonly refusePaste = input(false, { transform: booleanAttribute });

  /** What the field says when it has left something out. */
  readonly takes = input('');

  /**
   * The text of the field when the member enters it. Its characters stay allowed, since stored names may have others than new
   * ones.
   */
  private found = '';

  constructor() {
    // The listener runs in the capture phase, so that the field and its form only read the corrected text.
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener('input', (event) => this.judge(event), {
      capture: true,
    });
  }

  protected remember({ target }: Event): void {
    if (target instanceof HTMLInputElement) this.found = target.value;
  }

  protected judgePaste(event: Event): void {
    if (!this.refusePaste()) return;
    event.preventDefault();
    sayAtField(event.target, 'Nothing can be pasted here. Please type it.');
  }

  protected judgeComposed({ target }: Event): void {
    target?.dispatchEvent(new Event('input', { bubbles: true }));
  }

  private judge(event: Event): void {
    const { target } = event;
    // A keyboard that is composing a word would write it once more if the text changed under it.
    if (!(target instanceof HTMLInputElement) || (event as InputEvent).isComposing) return;
    const { value } = target;
    const end = target.selectionStart ?? value.length;
    const refused: string[] = [];
    const unknown = new RegExp(`[^${this.appAccept()}]`, 'g');
    const accepted = value.replace(unknown, (character, at: number) => {
      if (character === this.once() ? !isAgain(value, at, end) : this.found.includes(character)) return character;
      const digit = latinDigits(character);
      if (digit !== character && digit.search(unknown) < 0) return digit;
      refused.push(character);
      return '';
    });
    if (accepted === value) return;
    const caret = end - refused.length;
    target.value = accepted;
    target.setSelectionRange(caret, caret);
    const seen = refused.join('').trim();
    if (seen) sayAtField(target, `“${seen}” was left out. ${this.takes()}`);
  }
}

/** Whether the character at `at` is a second one. What was just typed ends at the caret, so an older one behind it stays. */
function isAgain(text: string, at: number, caret: number): boolean {
  const character = text.charAt(at);
  return at < caret && (text.indexOf(character) < at || text.includes(character, caret));
}
