import { Directive } from '@angular/core';

/**
 * The "next" key of an iPhone's keyboard sends the form, as Enter does. This directive moves to the next field instead, if that
 * one is empty.
 */
@Directive({ selector: 'form[appNextKey]', host: { '(keydown.enter)': 'leadOn($event)' } })
export class NextKeyDirective {
  protected leadOn(event: Event): void {
    const { target } = event;
    if (!(target instanceof HTMLInputElement) || target.enterKeyHint !== 'next') return;
    const fields = [...(target.form?.elements ?? [])].filter((element) => element instanceof HTMLInputElement);
    const next = fields[fields.indexOf(target) + 1];
    if (!next || next.value) return;
    event.preventDefault();
    next.focus();
  }
}
