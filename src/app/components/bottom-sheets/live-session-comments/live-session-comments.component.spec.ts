/*
 * Plays one visit to the live session comments sheet against a fake API and hub connection: an
 * empty send, a refused one, then an accepted one. The steps build on each other, since the last
 * send relies on the text left by the refused one.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';

import { prepareOverlays, press } from '../../../../testing/overlays';
import { Sheets } from '../../../services/sheets';
import { showSessionComments } from './live-session-comments.component';

const reply = (status: string, data: unknown = null) => of({ status, message: 'Not now.', data });

afterEach(() => localStorage.clear());

it('stores a comment before the others hear of it, and keeps the text of a refused one', async () => {
  // The sheet calls this once rows are rendered, and the test DOM need not provide it.
  Element.prototype.scrollIntoView = vi.fn();
  const api = {
    // The first call is answered with an error, later ones with success.
    GetLiveSessionComments: () => reply('success', [{ comment: 'Greetings!', commentedByUser: 'Omar' }]),
    InsertUpdateLiveSessionComments: vi.fn(() => reply('success')).mockReturnValueOnce(reply('error')),
  };
  const toasts = prepareOverlays(api);
  const connection = { invoke: vi.fn() };
  // Not awaited, because the promise settles only when the sheet closes.
  void showSessionComments(TestBed.inject(Sheets), 'stream-7', connection);
  const page = () => document.querySelector('app-live-session-comments')?.textContent;
  await vi.waitUntil(() => page()?.includes('Greetings!'));

  await press('Send');
  expect(toasts.showWarning).toHaveBeenCalledWith('Enter Comment!');

  const field = document.querySelector('app-message-field ion-textarea');
  field?.dispatchEvent(new CustomEvent('ionInput', { detail: { value: 'Hello' } }));
  await press('Send');
  await vi.waitUntil(() => toasts.showFailure.mock.calls.length);
  expect(connection.invoke).not.toHaveBeenCalled();

  // Nothing is typed again, so this send succeeds only if the refusal has left "Hello" in the
  // field.
  await press('Send');
  await vi.waitUntil(() => connection.invoke.mock.calls.length);
  expect(connection.invoke).toHaveBeenCalledWith('SendMessage', 'Mina K', 'Hello', 'stream-7');
  // Two calls for three presses: the empty send did not reach the API.
  expect(api.InsertUpdateLiveSessionComments).toHaveBeenCalledTimes(2);
  expect(api.InsertUpdateLiveSessionComments).toHaveBeenLastCalledWith({
    comment: 'Hello',
    commentedByUser: 'Mina K',
    user_id: 1001,
    live_session_id: 'stream-7',
  });
});
