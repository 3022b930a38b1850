import { Service, signal } from '@angular/core';
import { firstValueFrom, Observable } from 'rxjs';

import { PostModel } from '../models/post.model';
import { Reply } from '../models/reply.model';

type Changeable = Partial<Pick<PostModel, 'isLiked' | 'likesCount' | 'isFavourite' | 'commentsCount' | 'images'>>;

/** Some lists send the id as a number. */
interface Identified {
  readonly id: PostModel['id'] | number;
}

/**
 * What the member has changed on posts since they were loaded. Lists destroy and rebuild their rows, and the same post
 * shows on several screens: all of them read `latest(post)`, and see at once what was changed on any of them.
 */
@Service()
export class PostState {
  private readonly changes = signal<ReadonlyMap<string, Changeable>>(new Map());
  /** When the back end has answered to the last change of each post; Infinity until it does. */
  private readonly toldAt = new Map<string, number>();

  latest<Post extends Identified>(post: Post): Post {
    const change = this.changes().get(String(post.id));
    return change ? { ...post, ...change } : post;
  }

  change({ id }: Identified, change: Changeable): void {
    const key = String(id);
    this.changes.update((changes) => new Map(changes).set(key, { ...changes.get(key), ...change }));
  }

  /** Sends a change of the post. Answers nothing when the request has failed, which the client reports. */
  async tell<Data>({ id }: Identified, request: Observable<Reply<Data>>): Promise<Reply<Data> | undefined> {
    const key = String(id);
    this.toldAt.set(key, Infinity);
    const reply = await firstValueFrom(request).catch(() => undefined);
    this.toldAt.set(key, performance.now());
    return reply;
  }

  /**
   * The back end has sent these anew, and knows better, unless they were asked for before it knew of the last change. Older
   * records of them, on other screens, follow.
   */
  renew(posts: readonly (Identified & Omit<PostModel, 'id'>)[], askedAt: number): void {
    const known = this.changes();
    const sent = posts.filter(({ id }) => known.has(String(id)) && askedAt > (this.toldAt.get(String(id)) ?? 0));
    if (!sent.length) return;
    const changes = new Map(known);
    for (const { id, isLiked, likesCount, isFavourite, commentsCount, images } of sent) {
      changes.set(String(id), { isLiked, likesCount, isFavourite, commentsCount, ...(images && { images }) });
    }
    this.changes.set(changes);
  }
}
