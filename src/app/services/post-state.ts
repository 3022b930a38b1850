import { inject, Service } from '@angular/core';
import { MonoTypeOperatorFunction, Observable } from 'rxjs';

import { accepted } from '../helpers/accepted';
import { keepTrying } from '../helpers/keep-trying';
import { PostModel } from '../models/post.model';
import { Reply } from '../models/reply.model';
import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';
import { Change, LatestState } from './lists/latest-state';
import { oneRow } from './lists/loaded-list';
import { NotificationService } from './notification.service';
import { UnknownOutcome } from './rest-client';

type Changeable = Partial<
  Pick<PostModel, 'isLiked' | 'likesCount' | 'isFavourite' | 'commentsCount' | 'commentsCountSql' | 'images'>
>;

interface Identified {
  readonly id: PostModel['id'] | number;
}

/**
 * What the member has changed on posts since they were loaded. Lists destroy and rebuild their rows, and the same post
 * shows on several screens: all of them read `latest(post)`, and see at once what was changed on any of them.
 */
@Service()
export class PostState {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly state = new LatestState<Changeable>();

  latest<Post extends Identified>(post: Post): Post {
    return this.state.latest(post);
  }

  change({ id }: Identified, change: Partial<Changeable>): void {
    this.state.change(id, change);
  }

  /**
   * The two stores have different comments for the same post, so they are counted separately. `isSql` means the relational store.
   */
  countComments(post: Identified, count: number, isSql: boolean): void {
    this.change(post, isSql ? { commentsCountSql: count } : { commentsCount: count });
  }

  /**
   * Sends a change of the post. With `ahead`, the change shows before the answer. If the request fails or is refused, the change
   * is undone, the member reads why, and the answer is undefined.
   */
  async tell<Data>(
    post: Identified & Changeable,
    request: Observable<Reply<Data>>,
    { ahead, refused }: { readonly ahead?: Change<Changeable>; readonly refused?: string } = {},
  ): Promise<Reply<Data> | undefined> {
    const { id } = post;
    const answer = accepted(request, 'error', refused);
    try {
      return await (ahead ? this.state.changeAhead(id, stateOf(post), ahead, answer) : this.state.tell(id, answer));
    } catch (failure) {
      this.notifications.showFailure(failure);
      if (failure instanceof UnknownOutcome) this.askFor(id);
      return undefined;
    }
  }

  /** For requests that load posts: other screens then show the newer state, too. */
  renewedBy<Reply>(postsIn: (reply: Reply) => readonly (Identified & Changeable)[]): MonoTypeOperatorFunction<Reply> {
    return this.state.renewedBy((reply) =>
      postsIn(reply)
        // Long timelines have thousands of posts. Only those that are kept here need an update.
        .filter(({ id }) => this.state.isKnown(id))
        .map((post) => [post.id, stateOf(post)]),
    );
  }

  /** A change got no answer, and the member has read so. This loads the post, to show whether the change was carried out. */
  private askFor(id: Identified['id']): void {
    // The post must be known here, or its newer state would be ignored.
    this.change({ id }, {});
    this.api
      .GetPostDetailByMemberID(String(id), this.authentication.memberID)
      .pipe(
        keepTrying(),
        oneRow(),
        this.renewedBy(({ data }) => data.map((post) => ({ ...post, id }))),
      )
      .subscribe();
  }
}

function stateOf({ isLiked, likesCount, isFavourite, commentsCount, images }: Changeable): Changeable {
  return { isLiked, likesCount, isFavourite, commentsCount, ...(images && { images }) };
}
