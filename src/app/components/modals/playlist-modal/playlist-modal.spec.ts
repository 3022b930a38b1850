/*
 * Runs the choice of a playlist against stubbed back-end calls, once for each outcome. It checks
 * that two taps send one request, that the dialog's promise settles after the answer, and that the
 * toast for the reply's status shows its message.
 */
import { TestBed } from '@angular/core/testing';
import { of, Subject } from 'rxjs';

import { prepareOverlays, press } from '../../../../testing/overlays';
import { Reply } from '../../../models/reply.model';
import { Dialogs } from '../../../services/dialogs';
import { addToPlaylist } from './playlist-modal.component';

afterEach(() => localStorage.clear());

it.each([
  { status: 'success', toast: 'showSuccess' as const },
  { status: 'error', toast: 'showError' as const },
])('adds the video once, closes after $status, and shows what the answer says', async ({ status, toast }) => {
  // A Subject leaves the request open until the test answers it, so that the second tap falls into
  // the time when the first is still under way.
  const answer = new Subject<Reply>();
  const SaveMemberPlayListItem = vi.fn(() => answer);
  const GetMyPLayLists = () => of({ status: 'success', message: '', data: [{ id: 7, name: 'Cooking' }] });
  const toasts = prepareOverlays({ GetMyPLayLists, SaveMemberPlayListItem });

  const closed = addToPlaylist(TestBed.inject(Dialogs), 'a1');
  await press('Cooking');
  // The second tap. The button may have gone by now, hence the optional call.
  document.querySelector<HTMLButtonElement>('app-choice-list button')?.click();
  answer.next({ status, message: 'So it is.', data: null });
  answer.complete();
  await closed;

  expect(SaveMemberPlayListItem).toHaveBeenCalledExactlyOnceWith({ memeber_id: 5001, playlist_id: 7, postID: 'a1' });
  expect(toasts[toast]).toHaveBeenCalledExactlyOnceWith('So it is.');
});
