import { booleanAttribute, Directive, ElementRef, inject, input } from '@angular/core';

/**
 * Keeps characters out of a field: `<ion-input appAccept="A-Za-z0-9" refusePaste>`. It judges the text, not the keys,
 * since the keyboards of phones report none.
 */
@Directive({ selector: '[appAccept]', host: { '(paste)': 'judgePaste($event)' } })
export class AcceptDirective {
  /** Characters and ranges, as between the square brackets of a regular expression. */
  readonly appAccept = input.required<string>();
  readonly refusePaste = input(false, { transform: booleanAttribute });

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
    const accepted = target.value.replace(new RegExp(`[^${this.appAccept()}]`, 'g'), '');
    if (accepted === target.value) return;
    const caret = (target.selectionStart ?? accepted.length) - (target.value.length - accepted.length);
    target.value = accepted;
    target.setSelectionRange(caret, caret);
  }
}
