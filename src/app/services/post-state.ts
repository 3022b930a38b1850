import { Service } from '@angular/core';
import { firstValueFrom, MonoTypeOperatorFunction, Observable } from 'rxjs';

import { PostModel } from '../models/post.model';
import { Reply } from '../models/reply.model';
import { LatestState } from './lists/latest-state';

type Changeable = Pick<
  PostModel,
  'isLiked' | 'likesCount' | 'isFavourite' | 'commentsCount' | 'commentsCountSql' | 'images'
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
  private readonly state = new LatestState<Changeable>();

  latest<Post extends Identified>(post: Post): Post {
    return this.state.latest(post);
  }

  change({ id }: Identified, change: Partial<Changeable>): void {
    this.state.change(id, change);
  }

  /** The relational store, "Sql", has other comments than the document store, under the same id. */
  countComments(post: Identified, count: number, isSql: boolean): void {
    this.change(post, isSql ? { commentsCountSql: count } : { commentsCount: count });
  }

  /** Sends a change of the post. Answers nothing when the request has failed, which the client reports. */
  tell<Data>({ id }: Identified, request: Observable<Reply<Data>>): Promise<Reply<Data> | undefined> {
    return this.state.tell(id, firstValueFrom(request)).catch(() => undefined);
  }

  /** For requests that bring posts anew: older records of them on other screens follow. */
  renewedBy<Reply>(postsIn: (reply: Reply) => readonly (Identified & Changeable)[]): MonoTypeOperatorFunction<Reply> {
    return this.state.renewedBy((reply) =>
      postsIn(reply)
        // Long timelines bring thousands that nobody touches.
        .filter(({ id }) => this.state.isKnown(id))
        .map(({ id, isLiked, likesCount, isFavourite, commentsCount, images }) => [
          id,
          { isLiked, likesCount, isFavourite, commentsCount, ...(images && { images }) },
        ]),
    );
  }
}
