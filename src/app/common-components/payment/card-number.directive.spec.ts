/*
 * Checks on a real input how the directive regroups what is typed and where the caret ends.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';

import { CardNumberDirective } from './card-number.directive';

@Component({ imports: [CardNumberDirective], template: '<input appCardNumber />' })
class FieldComponent {}

// The new caret is the length of the regrouped text before the old one: '41111' up to 5 becomes
// '4111 1', so 6.
it.each([
  { typed: '41111', caret: 5, text: '4111 1', after: 6, why: 'a new group begins' },
  { typed: '4112 11', caret: 4, text: '4112 11', after: 4, why: 'nothing to group' },
  { typed: '45111 1111', caret: 2, text: '4511 1111 1', after: 2, why: 'a missing digit in the middle' },
  { typed: '4111-1111 1111.1111 99', caret: 22, text: '4111 1111 1111 1111', after: 19, why: 'pasted with more' },
])('makes "$text" of "$typed": $why', ({ typed, caret, text, after }) => {
  const field = TestBed.createComponent(FieldComponent).nativeElement as HTMLElement;
  const input = field.querySelector('input') ?? new HTMLInputElement();
  input.value = typed;
  // Setting `value` moves the caret, so it is placed afterwards.
  input.setSelectionRange(caret, caret);
  input.dispatchEvent(new Event('input'));
  expect([input.value, input.selectionStart]).toEqual([text, after]);
});
