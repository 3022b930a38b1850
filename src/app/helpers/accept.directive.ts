import { booleanAttribute, Directive, ElementRef, inject, input, output } from '@angular/core';

/**
 * Keeps characters out of a field: `<ion-input appAccept="A-Za-z0-9" refusePaste>`. It judges the text, not the keys,
 * since the keyboards of phones report none.
 */
@Directive({ selector: '[appAccept]', host: { '(paste)': 'judgePaste($event)' } })
export class AcceptDirective {
  /** Characters and ranges, as between the square brackets of a regular expression. */
  readonly appAccept = input.required<string>();
  readonly refusePaste = input(false, { transform: booleanAttribute });

  /** The characters that were just left out. */
  readonly refused = output<string>();

  constructor() {
    // Before the field itself, and those who listen to it, read the text.
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener('input', (event) => this.judge(event), {
      capture: true,
    });
  }

  protected judgePaste(event: Event): void {
    if (this.refusePaste()) event.preventDefault();
  }

  private judge({ target }: Event): void {
    if (!(target instanceof HTMLInputElement)) return;
    const refusable = new RegExp(`[^${this.appAccept()}]`, 'g');
    const refused = target.value.match(refusable);
    if (!refused) return;
    const caret = (target.selectionStart ?? target.value.length) - refused.length;
    target.value = target.value.replace(refusable, '');
    target.setSelectionRange(caret, caret);
    this.refused.emit(refused.join(''));
  }
}
