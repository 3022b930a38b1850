/*
 * Tests muting and unmuting through the real dialogs, with only the back end replaced by a stub.
 * Each test opens a dialog, presses its buttons by their text and compares what `SharedService`
 * announces, or what the dialog offers. The stub's answers come from one shared subject, so a test
 * decides when a request succeeds, even after its dialog is closed.
 */
import { TestBed } from '@angular/core/testing';
import { of, Subject } from 'rxjs';

import { prepareOverlays, press } from '../../../testing/overlays';
import { MemberBlockedContent } from '../../models/post-reaction.model';
import { Dialogs } from '../../services/dialogs';
import { SharedService } from '../../services/shared.service';
import { mute, MutedContent } from './blocked.component';
import { unmute } from './unblocked.component';

/**
 * A subject doesn't replay: `next` reaches only requests that are already subscribed, so it has to
 * come after the button press.
 */
const answer = new Subject<{ status: string }>();
const api = {
  MemberBlockedContent: vi.fn<(muted: MemberBlockedContent) => typeof answer>(() => answer),
  // Answers at once, unlike the other two, so no test has to trigger it.
  GetChannelByID: () => of({ status: 'success', data: { blockedChannelID: 0 } }),
  DeleteMemberBlockedContent: vi.fn<(muted: MemberBlockedContent) => typeof answer>(() => answer),
};

/**
 * Wraps each value in a key that names its stream, so one list shows both where the news came from
 * and in which order.
 */
function listen() {
  const heard: unknown[] = [];
  const { blockedContent, blockedLiveSession, blockedChannel } = TestBed.inject(SharedService);
  blockedContent.subscribe((post) => heard.push({ post }));
  blockedLiveSession.subscribe((session) => heard.push({ session }));
  blockedChannel.subscribe((channel) => heard.push({ channel }));
  return heard;
}

beforeEach(() => prepareOverlays(api));
afterEach(() => localStorage.clear());

const post: MutedContent = { contentType: 'Post', contentID: 700_001, channelID: 20_001, authorName: 'Cricket' };
const session: MutedContent = { ...post, contentType: 'LiveSession', contentID: 850_001 };
/**
 * The part that the requests and the news about live sessions have in common; each case adds its
 * type and content id.
 */
const sent = { channelID: 20_001, reason: 'Others', memberID: 5001 };
const sentSession = { ...sent, type: 'Channel', contentID: '850001' };

/** Posts that are not in the relational database share the id 0. */
const unstored: MutedContent = { ...post, contentID: 0 };
const sentUnstored = { ...sent, type: 'Channel', contentID: '0' };

// With id 0 only the live session news is expected: the post itself is not announced.
it.each([
  { content: post, choice: 'Mute this post', type: 'Post', heard: [{ post: 700_001 }] },
  {
    content: post,
    choice: 'Mute all from Cricket',
    type: 'Channel',
    heard: [{ post: 700_001 }, { session: { ...sent, type: 'Channel', contentID: '700001' } }],
  },
  { content: unstored, choice: 'Mute all from Cricket', type: 'Channel', heard: [{ session: sentUnstored }] },
  { content: session, choice: 'Mute all from Cricket', type: 'Channel', heard: [{ session: sentSession }] },
])(
  '$choice of $content.contentType $content.contentID: lists hear of $heard',
  async ({ content, choice, type, heard }) => {
    // Subscribes before anything is pressed, so no news is missed.
    const news = listen();
    // Not awaited yet: this promise settles only when the dialog closes, and the buttons have to
    // be pressed before that.
    const closed = mute(TestBed.inject(Dialogs), content);
    await press(choice);
    await press('Others');
    expect(api.MemberBlockedContent).toHaveBeenLastCalledWith({ ...sent, type, contentID: String(content.contentID) });
    await press('Close');
    await closed;
    // The answer comes after the dialog was closed, and lists still hear of it.
    answer.next({ status: 'success' });
    // A timer runs after the pending promise callbacks, so the code that follows the awaited
    // request has finished by then.
    await new Promise((resolve) => setTimeout(resolve));
    // Compares the whole list, so an extra announcement fails the test as well as one that is
    // absent.
    expect(news).toEqual(heard);
  },
);

it('offers to mute all from a channel, and not a post that nobody could tell apart', async () => {
  const closed = mute(TestBed.inject(Dialogs), unstored);
  // Waits until the choices are rendered; otherwise the next check would pass on an empty page.
  await vi.waitUntil(() => document.body.textContent.includes('Mute all from Cricket'));
  expect(document.body.textContent).not.toContain('Mute this post');
  await press('Close');
  await closed;
});

it('tells of a channel that is seen again as a channel, and not as a post', async () => {
  const news = listen();
  const closed = unmute(TestBed.inject(Dialogs), 20_001, 'Cricket');
  await press('Unmute all posts from Cricket');
  expect(api.DeleteMemberBlockedContent).toHaveBeenLastCalledWith({ type: 'Post', channelID: 20_001, memberID: 5001 });
  answer.next({ status: 'success' });
  await vi.waitUntil(() => document.body.textContent.includes('You have unblocked the Cricket'));
  expect(news).toEqual([{ channel: 20_001 }]);
  await press('Close');
  await closed;
});
