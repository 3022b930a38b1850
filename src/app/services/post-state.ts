import { Service, signal } from '@angular/core';
import { defer, firstValueFrom, MonoTypeOperatorFunction, Observable, tap } from 'rxjs';

import { PostModel } from '../models/post.model';
import { Reply } from '../models/reply.model';

type Changeable = Pick<PostModel, 'isLiked' | 'likesCount' | 'isFavourite' | 'commentsCount' | 'images'>;

/** Some lists send the id as a number. */
interface Identified {
  readonly id: PostModel['id'] | number;
}
type Known = Identified & Changeable;

/**
 * What the member has changed on posts since they were loaded. Lists destroy and rebuild their rows, and the same post
 * shows on several screens: all of them read `latest(post)`, and see at once what was changed on any of them.
 */
@Service()
export class PostState {
  private readonly changes = signal<ReadonlyMap<string, Partial<Changeable>>>(new Map());
  /** When each was changed last, counted in changes; Infinity while the back end has still to hear of it. */
  private readonly times = new Map<string, number>();
  private now = 0;

  latest<Post extends Identified>(post: Post): Post {
    const change = this.changes().get(String(post.id));
    return change ? { ...post, ...change } : post;
  }

  change({ id }: Identified, change: Partial<Changeable>): void {
    const key = String(id);
    this.times.set(key, ++this.now);
    this.changes.update((changes) => new Map(changes).set(key, { ...changes.get(key), ...change }));
  }

  /** Sends a change of the post. Answers nothing when the request has failed, which the client reports. */
  async tell<Data>({ id }: Identified, request: Observable<Reply<Data>>): Promise<Reply<Data> | undefined> {
    this.times.set(String(id), Infinity);
    const reply = await firstValueFrom(request).catch(() => undefined);
    this.times.set(String(id), ++this.now);
    return reply;
  }

  /**
   * For requests that bring posts anew: the back end knows better, and older records of them on other screens follow. What
   * the member has changed after it was asked, or what it has not heard of yet, stays.
   */
  renewedBy<Reply>(postsIn: (reply: Reply) => readonly Known[]): MonoTypeOperatorFunction<Reply> {
    return (request) =>
      defer(() => {
        const asked = this.now;
        return request.pipe(tap((reply) => this.renew(postsIn(reply), asked)));
      });
  }

  private renew(posts: readonly Known[], asked: number): void {
    const renewed = posts.filter(({ id }) => (this.times.get(String(id)) ?? Infinity) <= asked);
    if (!renewed.length) return;
    const changes = new Map(this.changes());
    for (const { id, isLiked, likesCount, isFavourite, commentsCount, images } of renewed) {
      changes.set(String(id), { isLiked, likesCount, isFavourite, commentsCount, ...(images && { images }) });
    }
    this.changes.set(changes);
  }
}
