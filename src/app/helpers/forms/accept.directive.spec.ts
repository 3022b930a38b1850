/*
 * Puts the directive on a plain input and sends it the events that a browser would send: entering
 * the field, typing, composing and pasting. Each test sets the text first and then dispatches
 * `input`, since the directive judges the text that is already in the field. `heard` holds what
 * another listener on the same input reads, which shows whether the correction came first.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';

import { AcceptDirective } from './accept.directive';

/**
 * The doubled backslash leaves `\-` in the attribute, so the hyphen is a character of its own and
 * not a range. The comma is missing from the accepted characters; it passes only through `once`.
 */
@Component({
  imports: [AcceptDirective],
  template: `<input appAccept="A-Za-z0-9 ._\\-" once="," (input)="heard = $any($event.target).value" />`,
})
class FieldComponent {
  heard = '';
}

async function createField() {
  const fixture = TestBed.createComponent(FieldComponent);
  await fixture.whenStable();
  const field = (fixture.nativeElement as HTMLElement).querySelector('input');
  if (!field) throw new Error('The field is missing.');
  return { fixture, field };
}

it('keeps refused characters from the field and from those who listen to it, and leaves the caret in place', async () => {
  const { fixture, field } = await createField();

  field.value = 'a#b-c';
  // The caret stands right behind the "#". One character is left out before it, so it moves from 2
  // to 1.
  field.setSelectionRange(2, 2);
  field.dispatchEvent(new Event('input', { bubbles: true }));

  expect(field.value).toBe('ab-c');
  expect(fixture.componentInstance.heard).toBe('ab-c');
  expect(field.selectionStart).toBe(1);
});

it('takes the digits of any script', async () => {
  const { field } = await createField();
  // The digits come from two scripts. Each one is replaced by a single Latin digit, so nothing
  // counts as refused.
  field.value = 'No. ٣०5';
  field.dispatchEvent(new Event('input', { bubbles: true }));
  expect(field.value).toBe('No. 305');
});

it('waits for the end of a word that the keyboard is composing', async () => {
  const { fixture, field } = await createField();

  field.value = 'Zoë';
  // While `isComposing` is set, the directive leaves the text alone. The end of the composition
  // makes it send a plain `input` event itself, and only then does the "ë" go.
  field.dispatchEvent(new InputEvent('input', { bubbles: true, isComposing: true }));
  expect(field.value).toBe('Zoë');

  field.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }));
  expect(field.value).toBe('Zo');
  expect(fixture.componentInstance.heard).toBe('Zo');
});

it('leaves the letters that the member finds in the field', async () => {
  const { field } = await createField();
  field.value = 'Yıldız';
  // On `focusin` the directive keeps the text it finds. The "ı" is outside A-Z but part of that
  // text, so it stays; the "é" is new and is dropped.
  field.dispatchEvent(new Event('focusin', { bubbles: true }));

  field.value = 'Yıldızé';
  field.dispatchEvent(new Event('input', { bubbles: true }));

  expect(field.value).toBe('Yıldız');
});

// The caret tells which comma is new. In "1,2,5" with the caret at 2, the comma at 1 has another
// one behind the caret and goes, which leaves "12,5". With the caret at 5, both lie before it, so
// the later one goes and "1,25" is left.
it.each([
  { text: '12,5,', caret: 5, left: '12,5', why: 'typed at the end' },
  { text: '1,2,5', caret: 2, left: '12,5', why: 'typed before the one that was there' },
  { text: '1,2,5', caret: 5, left: '1,25', why: 'pasted' },
  { text: '12,5', caret: 3, left: '12,5', why: 'the first one' },
])('leaves "$left" of "$text", with one comma: $why', async ({ text, caret, left }) => {
  const { field } = await createField();
  field.dispatchEvent(new Event('focusin', { bubbles: true }));

  field.value = text;
  field.setSelectionRange(caret, caret);
  field.dispatchEvent(new Event('input', { bubbles: true }));

  expect(field.value).toBe(left);
});
