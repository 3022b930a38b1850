/*
 * Races a like against a reload of the same post and checks which number of likes `PostState`
 * shows in the end. The post starts with 3 likes, the like makes it 4 and the reload answers 5.
 * The cases differ in whether the like comes before or after the subscription to `renewedBy`, and
 * in whether it has been answered.
 */
import { TestBed } from '@angular/core/testing';
import { of, Subject } from 'rxjs';

import { Reply } from '../models/reply.model';
import { BrowserPhone } from '../native/browser-phone';
import { Phone } from '../native/phone';
import { PostState } from './post-state';

it.each([
  { liked: 'before', shown: 5, why: 'the back end knows better, also for older records' },
  { liked: 'after', shown: 4, why: 'the answer is older than the like' },
  { liked: 'just before', shown: 4, why: 'the like is still on its way' },
])('shows $shown likes when the post was liked $liked it was asked for anew: $why', async ({ liked, shown }) => {
  TestBed.configureTestingModule({ providers: [{ provide: Phone, useClass: BrowserPhone }] });
  const state = TestBed.inject(PostState);
  const old = { id: 'a1', isLiked: false, likesCount: 3, isFavourite: false, commentsCount: 0 };
  // A subject, so that the reload can be under way while the like is made.
  const reply = new Subject<(typeof old)[]>();
  const like = () => state.change(old, { isLiked: true, likesCount: 4 });
  if (liked !== 'after') like();
  if (liked === 'before') await state.tell(old, of({ status: 'success' } as Reply<number>));
  if (liked === 'just before') void state.tell(old, new Subject<Reply<number>>());
  reply.pipe(state.renewedBy((posts) => posts)).subscribe();
  if (liked === 'after') like();
  reply.next([{ ...old, isLiked: true, likesCount: 5 }]);
  expect(state.latest(old).likesCount).toBe(shown);
});
