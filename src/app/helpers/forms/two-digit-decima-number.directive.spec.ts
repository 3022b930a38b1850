/*
 * Types into an input that is bound with `ngModel` and compares both the field and the bound
 * `amount`. The directive works in two steps: it remembers the text at `beforeinput`, and at
 * `input` it keeps the new text or puts the old one back. Two more tests cover leaving the field,
 * which rewrites the amount, and single keys, which are stopped before they change anything.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormsModule } from '@angular/forms';
import { By } from '@angular/platform-browser';

import { TwoDigitDecimaNumberDirective } from './two-digit-decima-number.directive';

@Component({
  imports: [FormsModule, TwoDigitDecimaNumberDirective],
  template: `<input appTwoDigitDecimaNumber [(ngModel)]="amount" />`,
})
class AmountComponent {
  amount = '';
}

// One more "0" makes "12,50" into "12,500", which can still be read as thousands. The next would
// make "12,5000", which fits no way of writing, so the old text returns. "1,500," passes as an
// amount whose thousands are unfinished. A typed minus is always taken, but "-123" is no amount,
// so the "3" is undone.
it.each([
  { text: '12.3', caret: 4, typed: '4', result: '12.34', why: 'the second decimal' },
  { text: '12.34', caret: 5, typed: '5', result: '12.34', why: 'a third decimal' },
  { text: '12.34', caret: 2, typed: '3', result: '123.34', why: 'before the point' },
  { text: '12.34', caret: 1, typed: '.', result: '12.34', why: 'a second point' },
  { text: '', caret: 0, typed: '.', result: '.', why: 'a point comes first' },
  { text: '.', caret: 1, typed: '5', result: '.5', why: 'no digit in front' },
  { text: '12', caret: 0, typed: '-', result: '-12', why: 'a minus may come' },
  { text: '-12', caret: 3, typed: '3', result: '-12', why: 'no digit while the minus stays' },
  { text: '1', caret: 1, typed: '2.50', result: '12.50', why: 'a paste that fits' },
  { text: '1', caret: 1, typed: '2,50 Rs', result: '1', why: 'a paste that does not' },
  { text: '12', caret: 2, typed: ',', result: '12,', why: 'a comma may be the point' },
  { text: '12,50', caret: 5, typed: '0', result: '12,500', why: 'or mark the thousands' },
  { text: '12,500', caret: 6, typed: '0', result: '12,500', why: 'it can be neither' },
  { text: '1,500', caret: 5, typed: ',', result: '1,500,', why: 'more thousands are to come' },
  { text: '', caret: 0, typed: ' 1.250,50 ', result: '1.250,50', why: 'a paste with both' },
  { text: '12', caret: 2, typed: '٫٥', result: '12٫5', why: 'Arabic digits' },
])('makes $result of "$typed" typed into "$text": $why', ({ text, caret, typed, result }) => {
  const fixture = TestBed.createComponent(AmountComponent);
  // `ngModel` connects to the input during this first change detection. Before that, `amount`
  // would not follow the field.
  fixture.detectChanges();
  const input = fixture.debugElement.query(By.css('input')).nativeElement as HTMLInputElement;
  input.value = text;
  input.setSelectionRange(caret, caret);

  // This must come before the text changes, since the directive copies text and caret here to
  // restore them later.
  input.dispatchEvent(new InputEvent('beforeinput', { data: typed }));
  input.value = text.slice(0, caret) + typed + text.slice(caret);
  input.dispatchEvent(new InputEvent('input', { data: typed }));

  expect(input.value).toBe(result);
  // The form gets the corrected text only because the directive listens in the capture phase and
  // so runs before `ngModel`.
  expect(fixture.componentInstance.amount, 'what the form reads').toBe(result);
});

it('shows how an amount was read to who leaves the field, and tells the form', () => {
  const fixture = TestBed.createComponent(AmountComponent);
  fixture.detectChanges();
  const input = fixture.debugElement.query(By.css('input')).nativeElement as HTMLInputElement;
  input.value = '1,500';
  // "1,500" is read as one thousand five hundred and shown as "1500". The directive then sends an
  // `input` event of its own, because setting the value by code would not reach `ngModel`.
  input.dispatchEvent(new FocusEvent('focusout', { bubbles: true }));
  expect([input.value, fixture.componentInstance.amount]).toEqual(['1500', '1500']);
});

it('stops the keys that would spoil the text or send the form', () => {
  const fixture = TestBed.createComponent(AmountComponent);
  const input = fixture.debugElement.query(By.css('input')).nativeElement as HTMLInputElement;
  input.value = '12.34';
  const keys = ['5', ' ', 'e', 'Decimal', 'Enter', 'ArrowUp', '-', 'Backspace', 'Tab', 'Unidentified'];
  // `dispatchEvent` returns false when a listener has cancelled the event, which needs
  // `cancelable`. So the filter keeps the keys that the directive lets through.
  const passing = keys.filter((key) => input.dispatchEvent(new KeyboardEvent('keydown', { key, cancelable: true })));
  // "5" would give a third decimal and "Decimal" a second point. "Enter" and "ArrowUp" are not
  // among the free keys, and their names make no amount when added to the text, so they are
  // cancelled too.
  expect(passing).toEqual(['-', 'Backspace', 'Tab', 'Unidentified']);
});
