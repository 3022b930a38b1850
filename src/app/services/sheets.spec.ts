/*
 * Checks which sheet `GlobalConstants.activeBottomSheet` closes while two are open, and that a
 * repeated tap opens no second one. A mocked `create` hands out fake sheets, so the tests decide
 * when each one ends. That field is global and outlives a test: the first two tests close both
 * sheets and leave it null, the last one leaves its sheet registered.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular';

import { GlobalConstants } from '../../environments/environment';
import { Sheets } from './sheets';

/** A sheet that closes when the test calls `end`. */
function fakeSheet() {
  // The executor of a promise runs at once, so `end` is already the resolver when the object is
  // returned.
  let end: (ending: { data?: unknown }) => void = () => undefined;
  const ended = new Promise((resolve) => (end = resolve));
  return {
    present: () => Promise.resolve(),
    onWillDismiss: () => ended,
    onDidDismiss: () => ended,
    dismiss: (data?: unknown) => end({ data }),
  };
}

@Component({ selector: 'app-first', template: '' })
class FirstComponent {}

@Component({ selector: 'app-second', template: '' })
class SecondComponent {}

function openTwo() {
  const [first, second] = [fakeSheet(), fakeSheet()];
  const create = vi.fn().mockResolvedValueOnce(first).mockResolvedValueOnce(second);
  TestBed.configureTestingModule({ providers: [{ provide: ModalController, useValue: { create } }] });
  const sheets = TestBed.inject(Sheets);
  // The endings are handed out unawaited, because each settles only when its sheet closes.
  return {
    first,
    firstEnding: sheets.open(FirstComponent, {}, { label: 'First' }),
    secondEnding: sheets.open(SecondComponent, {}, { label: 'Second' }),
  };
}

it('keeps the sheet opened last registered when the one that it replaced ends', async () => {
  const { first, firstEnding, secondEnding } = openTwo();
  first.dismiss('chosen');
  expect(await firstEnding).toBe('chosen');
  expect(GlobalConstants.activeBottomSheet).not.toBeNull();

  // Closes whichever sheet is registered: `secondEnding` settles only if that is the second.
  GlobalConstants.activeBottomSheet?.dismiss();
  expect(await secondEnding).toBeUndefined();
  expect(GlobalConstants.activeBottomSheet).toBeNull();
});

it('registers a sheet again when the one over it ends', async () => {
  const { firstEnding, secondEnding } = openTwo();
  await vi.waitUntil(() => GlobalConstants.activeBottomSheet);
  GlobalConstants.activeBottomSheet?.dismiss();
  await secondEnding;
  // By now the first sheet must be registered, or `?.` skips the call and `firstEnding` never
  // settles.
  GlobalConstants.activeBottomSheet?.dismiss();
  await firstEnding;
  expect(GlobalConstants.activeBottomSheet).toBeNull();
});

it('opens a sheet once, however often it is tapped while it still comes', async () => {
  // `present` never settles, so the first sheet is still on its way at the second `open`.
  const create = vi.fn().mockResolvedValue({ ...fakeSheet(), present: () => new Promise(() => undefined) });
  TestBed.configureTestingModule({ providers: [{ provide: ModalController, useValue: { create } }] });
  const sheets = TestBed.inject(Sheets);
  void sheets.open(FirstComponent, {}, { label: 'First' });
  await vi.waitUntil(() => GlobalConstants.activeBottomSheet);
  expect(await sheets.open(FirstComponent, {}, { label: 'First' })).toBeUndefined();
  expect(create).toHaveBeenCalledTimes(1);
});
