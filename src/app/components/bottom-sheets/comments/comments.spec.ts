/*
 * Runs the comment sheets for posts and pictures against a mocked API, through the page as a
 * member would use it. Each test opens a sheet, waits for its rows, types and presses buttons, and
 * then checks the calls, the rows and the toasts. The sheets render outside any fixture, so the
 * helpers search the whole document. The mocks are shared by all tests, which is why they are
 * reset before each one.
 */
import { TestBed } from '@angular/core/testing';
import { NEVER, Observable, of, Subject, throwError } from 'rxjs';

import { prepareOverlays, press } from '../../../../testing/overlays';
import { PostCommentModel } from '../../../models/post-comment.model';
import { Reply } from '../../../models/reply.model';
import { UnknownOutcome } from '../../../services/rest-client';
import { Sheets } from '../../../services/sheets';
import { Writings } from '../../../services/writings';
import { showImageComments } from '../imagecomments/imagecomments.component';
import { showComments } from './post-comments.component';

/**
 * Written by member 5001, whom the tests expect as the sender, so this one can be deleted and
 * `foreign` can't.
 */
const own = { id: 31, commentText: 'Mine', memberID: 5001, commentedBy: 'Amina Khan', postID: 7, dateCreated: 'today' };
const foreign = { ...own, id: 32, commentText: 'Theirs', memberID: 9001 };

/**
 * A new mock at each call, so that the loads from each store are counted apart.
 */
const list = () => vi.fn(() => of({ status: 'success', message: '', data: [own, foreign] }));
const change = () =>
  vi.fn<(comment: PostCommentModel) => Observable<Reply>>(() => of({ status: 'success', message: '', data: null }));
const api = {
  GetPostComments: list(),
  GetPostCommentsSql: list(),
  GetImageCommentsSql: list(),
  AddPostComments: change(),
  AddPostCommentSql: change(),
  AddUpdateImageCommentSql: change(),
  DeletePostComments: change(),
  DeletePostCommentSql: change(),
};
let toasts: ReturnType<typeof prepareOverlays>;

/**
 * Null until the sheet is there, which also lets it serve as a condition to wait for.
 */
const field = () => document.querySelector<HTMLIonTextareaElement>('app-message-field ion-textarea');
const texts = () => [...document.querySelectorAll('li p')].map(({ textContent }) => textContent);

/**
 * Waits for rows by default, as what is sent depends on whether the list has loaded. A test whose
 * list never arrives has to pass another condition.
 */
async function write(value: string, isReady: () => unknown = () => texts().length): Promise<void> {
  await vi.waitUntil(isReady);
  field()?.dispatchEvent(new CustomEvent('ionInput', { detail: { value } }));
  // The value comes back to the field through the component, so from here on Send finds the new
  // text.
  await vi.waitUntil(() => field()?.value === value);
  await press('Send');
}

beforeEach(() => {
  // Drops the calls and the one-time replies of the test before. The tests count on the mocks then
  // answering as they were made.
  vi.resetAllMocks();
  // The test browser scrolls nothing.
  Element.prototype.scrollIntoView = vi.fn();
  toasts = prepareOverlays(api);
});
afterEach(() => {
  // An open sheet would leave its rows and field in the document, where the next test would find
  // them.
  TestBed.inject(Sheets).closeAll();
  localStorage.clear();
});

it.each([
  { text: 'so  good ', isSent: true, why: 'it goes out as it was typed' },
  { text: ' so good', isSent: false, why: 'it begins with a blank' },
  { text: '\nso good', isSent: false, why: 'or with an empty line' },
  { text: '', isSent: false, why: 'there is nothing in it' },
])('sends "$text": $isSent, $why', async ({ text, isSent }) => {
  void showComments(TestBed.inject(Sheets), TestBed.inject(Writings), 7);
  await write(text);
  const sent = { commentText: text, commentedBy: 'Amina Khan', memberID: 5001, postID: 7 };
  expect(api.AddPostComments.mock.calls).toEqual(isSent ? [[sent]] : []);
  // The second load is the one that follows a stored comment. Without a comment, only the first
  // one happens.
  await vi.waitUntil(() => api.GetPostComments.mock.calls.length === (isSent ? 2 : 1));
});

it('keeps the text of a refused comment', async () => {
  api.AddPostComments.mockReturnValueOnce(of({ status: 'error', message: 'No.', data: null }));
  void showComments(TestBed.inject(Sheets), TestBed.inject(Writings), 7);
  await write('Again');
  await vi.waitUntil(() => toasts.showFailure.mock.calls.length);
  expect(toasts.showFailure.mock.lastCall).toMatchObject([
    { message: 'Unable to post your comment at this. please try again.' },
  ]);
  // Pressed without typing again: a second call to the API proves that the text was still in the
  // field.
  await press('Send');
  expect(api.AddPostComments).toHaveBeenCalledTimes(2);
});

// The table holds the mocks themselves, which stay the same objects when they are reset.
it.each([
  { isSql: false, remove: api.DeletePostComments, reload: api.GetPostComments },
  { isSql: true, remove: api.DeletePostCommentSql, reload: api.GetPostCommentsSql },
])('deletes own comments only, in the store that has them: relational $isSql', async ({ isSql, remove, reload }) => {
  void showComments(TestBed.inject(Sheets), TestBed.inject(Writings), 7, isSql);
  await vi.waitUntil(() => texts().length);
  expect(document.querySelectorAll('[aria-label="Delete this comment"]')).toHaveLength(1);
  await press('Delete this comment');
  await press('Yes');
  await vi.waitUntil(() => reload.mock.calls.length === 2);
  // The stores send the comment back with its date set to null, so the row as listed would not
  // match.
  expect(remove).toHaveBeenCalledExactlyOnceWith({ ...own, dateCreated: null });
});

it('deletes the only comment, also where an empty list is refused', async () => {
  // The replies are used up in order: this one fills the sheet, the next one answers the reload
  // after the deletion.
  api.GetPostComments.mockReturnValueOnce(of({ status: 'success', message: '', data: [own] }));
  api.GetPostComments.mockReturnValueOnce(of({ status: 'error', message: 'None.', data: [] }));
  void showComments(TestBed.inject(Sheets), TestBed.inject(Writings), 7);
  await vi.waitUntil(() => texts().length);
  await press('Delete this comment');
  await press('Yes');
  await vi.waitUntil(() => !texts().length);
  // Checking again after the refused reload shows that it doesn't bring the deleted row back.
  await vi.waitUntil(() => api.GetPostComments.mock.calls.length === 2);
  expect(texts()).toEqual([]);
});

it('finds a comment that was stored without an answer, also where the list has the member id as text', async () => {
  const lost = { ...own, commentText: 'Lost?', memberID: '5001' as unknown as number };
  api.AddPostComments.mockReturnValueOnce(throwError(() => new UnknownOutcome('No answer.')));
  void showComments(TestBed.inject(Sheets), TestBed.inject(Writings), 7);
  await vi.waitUntil(() => texts().length);
  // Set only after the first load, so that `Lost?` is new when the stored comments are compared
  // with those shown.
  api.GetPostComments.mockReturnValue(of({ status: 'success', message: '', data: [own, lost] }));
  await write('Lost?');
  await vi.waitUntil(() => texts().includes('Lost?'));
  expect(toasts.showFailure).not.toHaveBeenCalled();
});

it('keeps a comment that got lost while the list is still without an earlier one that says the same', async () => {
  const again = { ...own, commentText: 'Again' };
  void showComments(TestBed.inject(Sheets), TestBed.inject(Writings), 9);
  await vi.waitUntil(() => texts().length);
  // Queued before the first `Again` is sent, so that the reload after it stays open and the rows
  // on the page are out of date.
  api.GetPostComments.mockReturnValueOnce(NEVER);
  await write('Again');
  await vi.waitUntil(() => field()?.value === '');
  // Just one `Again`, the earlier one. Measured against the old rows, with only `Mine`, it would
  // look like proof that the second had been stored; the failure has to show instead.
  api.GetPostComments.mockReturnValue(of({ status: 'success', message: '', data: [own, again] }));
  api.AddPostComments.mockReturnValueOnce(throwError(() => new UnknownOutcome('No answer.')));
  await write('Again');
  await vi.waitUntil(() => toasts.showFailure.mock.calls.length);
});

it('puts a comment on a picture last, without asking for the list again', async () => {
  void showImageComments(TestBed.inject(Sheets), TestBed.inject(Writings), 7, 'lake-1');
  await write('Where is this?');
  await vi.waitUntil(() => texts().length === 3);
  expect(texts()).toEqual(['Mine', 'Theirs', 'Where is this?']);
  expect(api.AddUpdateImageCommentSql.mock.lastCall).toMatchObject([{ postID: 7, imageIdentifier: 'lake-1' }]);
  // The third row was put there by the page itself, so the one load is that of the opening.
  expect(api.GetImageCommentsSql).toHaveBeenCalledOnce();
  // `Mine` is the member's own, but the store for pictures has no `remove`.
  expect(document.querySelector('[aria-label="Delete this comment"]')).toBeNull();
});

it('shows a comment on a picture only once when its answer comes after the sheet was opened again', async () => {
  // Holds the answer back until the test gives it, after the sheet was closed and opened again.
  const answer = new Subject<Reply>();
  api.AddUpdateImageCommentSql.mockReturnValueOnce(answer);
  const open = () => void showImageComments(TestBed.inject(Sheets), TestBed.inject(Writings), 7, 'lake-2');
  open();
  await write('Where is this?');
  TestBed.inject(Sheets).closeAll();
  await vi.waitUntil(() => !texts().length);
  const stored = { ...own, commentText: 'Where is this?' };
  api.GetImageCommentsSql.mockImplementation(() => of({ status: 'success', message: '', data: [own, stored] }));
  open();
  await vi.waitUntil(() => texts().length);
  answer.next({ status: 'success', message: '', data: null });
  // The field empties once the answer has been dealt with. Checking the rows earlier would miss a
  // second copy added by it.
  await vi.waitUntil(() => field()?.value === '');
  expect(texts()).toEqual(['Mine', 'Where is this?']);
});

it.each([
  { on: 'post', open: (sheets: Sheets, all: Writings) => showComments(sheets, all, 8), load: api.GetPostComments },
  {
    on: 'picture',
    open: (sheets: Sheets, all: Writings) => showImageComments(sheets, all, 7, 'lake-3'),
    load: api.GetImageCommentsSql,
  },
])('shows a comment on a $on that has arrived before the list was there', async ({ open, load }) => {
  const reply = (...data: (typeof own)[]) => of({ status: 'success', message: '', data });
  // The first load never answers, so the comment is sent while no rows are there. The next reply
  // still lacks it, the one after has it.
  load.mockReturnValueOnce(NEVER).mockReturnValueOnce(reply(foreign));
  load.mockReturnValueOnce(reply(foreign, { ...own, commentText: 'Early' }));
  void open(TestBed.inject(Sheets), TestBed.inject(Writings));
  // With no rows to wait for, the field itself is the sign that the sheet is ready.
  await write('Early', field);
  await vi.waitUntil(() => texts().length);
  expect(texts()).toEqual(['Theirs', 'Early']);
});
