/*
 * Checks what the member sees after taps on the heart, and which link each kind of post shares.
 * The real `PostActions` and `PostState` work together here; only the API is replaced, by
 * observables that never answer or that the test answers itself. So a case can look at the likes
 * before an answer, after it, and when several taps are answered differently.
 */
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular';
import { NEVER, Subject } from 'rxjs';

import { ChannelType } from '../../models/channel.model';
import { PostModel } from '../../models/post.model';
import { Reply } from '../../models/reply.model';
import { BrowserPhone } from '../../native/browser-phone';
import { Phone } from '../../native/phone';
import { ApiService } from '../../services/api.service';
import { PostState } from '../../services/post-state';
import { UnknownOutcome } from '../../services/rest-client';
import { PostActions } from './post-actions';
import { PostKindName, postKinds } from './post-kinds';

/**
 * Shared by the cases. Those that need other likes or another channel type spread it into a copy
 * instead of changing it.
 */
const post = { id: 'a1', isLiked: false, likesCount: 5 } as PostModel;

/**
 * `api` holds only the methods that a case expects to be called; a call to another one would
 * throw. The state is read through `PostState.latest`, since the taps leave the post object itself
 * as it was.
 */
function actionsWith(api: Partial<ApiService>) {
  TestBed.configureTestingModule({
    providers: [
      { provide: ApiService, useValue: api },
      { provide: ModalController, useValue: {} },
      { provide: Phone, useClass: BrowserPhone },
    ],
  });
  const state = TestBed.inject(PostState);
  return {
    actions: TestBed.inject(PostActions),
    likes: (of = post) => [state.latest(of).isLiked, state.latest(of).likesCount],
  };
}

// In the last row the count is 0 although the post is liked. `afterLike` then changes nothing, but
// the request still goes out once.
it.each([
  { isLiked: false, likesCount: 5, after: [true, 6], why: 'one more' },
  { isLiked: true, likesCount: 5, after: [false, 4], why: 'one less' },
  { isLiked: true, likesCount: 0, after: [true, 0], why: 'there is no count below 0' },
])('a tap on the heart leads from $isLiked, $likesCount to $after: $why', ({ isLiked, likesCount, after }) => {
  // No answer ever comes, so the likes checked below are those that show ahead of it.
  const LikeDislikePost = vi.fn(() => NEVER);
  const { actions, likes } = actionsWith({ LikeDislikePost });
  const tapped = { ...post, isLiked, likesCount };
  // There is a change of the post already, but none of its likes: the tap has to begin with those of the record.
  TestBed.inject(PostState).countComments(tapped, 3, false);
  actions.likeDislikePost(tapped);
  expect(likes(tapped)).toEqual(after);
  expect(LikeDislikePost).toHaveBeenCalledOnce();
});

// The new state is worked out when an answer arrives, not when the heart is tapped. The first
// answer turns false into true, with its count 6; the second turns that true back into false, with
// 5. If both taps had fixed the state at the start, the post would end up liked.
it('counts two quick taps on a pinned post as the back end does', async () => {
  const replies = [new Subject<Reply<number>>(), new Subject<Reply<number>>()] as const;
  const LikeDislikePost = vi.fn().mockReturnValueOnce(replies[0]).mockReturnValueOnce(replies[1]);
  const { actions, likes } = actionsWith({ LikeDislikePost });
  const taps = [actions.likeDislikePinPost(post), actions.likeDislikePinPost(post)];
  // Both requests are out, but a pinned post shows nothing ahead of the answer.
  expect(likes()).toEqual([false, 5]);
  replies[0].next({ status: 'success', data: 6 } as Reply<number>);
  await taps[0];
  expect(likes()).toEqual([true, 6]);
  replies[1].next({ status: 'success', data: 5 } as Reply<number>);
  await taps[1];
  expect(likes()).toEqual([false, 5]);
});

// The community row goes through `likeDislikePost`, whose request carries no `isLiked`, as the
// back end turns the like over. The store row sends the state that the tap leads to. The exact
// comparison of the bodies keeps the two apart.
it.each([
  { communityTypeId: ChannelType.community, sent: 'LikeDislikePost', body: {} },
  { communityTypeId: ChannelType.store, sent: 'LikePostSql', body: { isLiked: true } },
] as const)(
  'on its page, a text of channel type $communityTypeId is liked by $sent',
  ({ communityTypeId, sent, body }) => {
    const api = { LikeDislikePost: vi.fn(() => NEVER), LikePostSql: vi.fn(() => NEVER) };
    const { actions, likes } = actionsWith(api);
    actions.updateVideoLikes({ ...post, communityTypeId });
    expect(likes()).toEqual([true, 6]);
    expect(api[sent]).toHaveBeenCalledExactlyOnceWith({ postID: 'a1', memberID: '0', ...body });
  },
);

const accept = (tap: Subject<Reply<number>>) => tap.next({ status: 'success' } as Reply<number>);
const refuse = (tap: Subject<Reply<number>>) => tap.next({ status: 'error', message: 'No' } as Reply<number>);
/**
 * An error with an unknown outcome differs from a refusal: the request may have taken effect, so
 * the like stays.
 */
const lose = (tap: Subject<Reply<number>>) => tap.error(new UnknownOutcome());

// The last two rows get the same answers but end differently. For a community, each request turns
// the like over, so the one that was accepted leaves the post liked, with 6. For a store, the
// second tap has sent `isLiked: false`; after the first was refused, the post is in that state
// already, and `likedAs` leaves the 5 alone.
it.each([
  { answers: [refuse], type: ChannelType.community, likes: [false, 5], why: 'nothing was stored' },
  { answers: [lose], type: ChannelType.community, likes: [true, 6], why: 'it may be stored' },
  {
    answers: [refuse, accept],
    type: ChannelType.community,
    likes: [true, 6],
    why: 'the second tap has turned the like over',
  },
  {
    answers: [refuse, accept],
    type: ChannelType.store,
    likes: [false, 5],
    why: 'the second tap was sent as "not liked"',
  },
])(
  'shows $likes after the $answers.length taps on a post of type $type were answered: $why',
  async ({ answers, type, likes: after }) => {
    const sent: Subject<Reply<number>>[] = [];
    // `push` returns the new length, so one less is the place of the subject just added: the first
    // request gets `sent[0]`, the second `sent[1]`.
    const send = () => sent[sent.push(new Subject()) - 1];
    const api = { LikeDislikePost: send, LikePostSql: send, GetPostDetailByMemberID: () => NEVER };
    const { actions, likes } = actionsWith(api as Partial<ApiService>);
    const tapped = { ...post, communityTypeId: type };
    // All taps come before the first answer, so the second one builds on a like that is still
    // open.
    answers.forEach(() => actions.updateVideoLikes(tapped));
    answers.forEach((answer, at) => sent[at] && answer(sent[at]));
    // The answers take effect through promises, so the likes may settle a little later than the
    // calls above.
    await vi.waitFor(() => expect(likes(tapped)).toEqual(after));
  },
);

const picture = { url: '/1.jpg', imageIdentifier: 'p1' };

// An empty `images` list still counts as a gallery, so its presence decides and not its length. An
// event leads to the campaign page once `isDonationRequire` is set.
it.each<{ kind: PostKindName; has: Partial<PostModel>; link: string | undefined; why: string }>([
  { kind: 'Image', has: { image: picture }, link: '/img?i=a1&isCollection=0&isSql=0', why: 'one picture' },
  { kind: 'Image', has: { images: [] }, link: '/img?i=a1&isCollection=1&isSql=0', why: 'a gallery, though empty' },
  { kind: 'Event', has: { event: {} as never }, link: '/event?e=a1', why: 'an event' },
  { kind: 'Event', has: { event: {} as never, isDonationRequire: true }, link: '/campaign?e=a1', why: 'a campaign' },
  { kind: 'LiveSaleSchedule', has: {}, link: '/livesessionschedule?_postId=a1&_sqlID=1', why: 'a sale without a date' },
  { kind: 'Announcement', has: { announcement: null }, link: undefined, why: 'there is nothing to share' },
])('$kind shares $link: $why', ({ kind, has, link }) => {
  const url = postKinds[kind].shared({ ...post, ...has })?.url;
  // Cuts off scheme and host, so that the rows hold only path and query. Where nothing can be
  // shared, `url` is undefined and passes through both `?.` to match the undefined `link`.
  expect(url?.replace(/^https:..[^/]+/, '')).toBe(link);
});
