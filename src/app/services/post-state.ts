import { Service, signal } from '@angular/core';

import { PostModel } from '../models/post.model';

type Changeable = Partial<Pick<PostModel, 'isLiked' | 'likesCount' | 'isFavourite' | 'commentsCount' | 'images'>>;

/**
 * What the member has changed on posts since they were loaded. Lists destroy and rebuild their rows, and the same post
 * shows on several screens: all of them read `latest(post)`, and see at once what was changed on any of them.
 */
@Service()
export class PostState {
  private readonly changes = signal<ReadonlyMap<PostModel['id'], Changeable>>(new Map());

  latest<Post extends Pick<PostModel, 'id'>>(post: Post): Post {
    const change = this.changes().get(post.id);
    return change ? { ...post, ...change } : post;
  }

  change({ id }: Pick<PostModel, 'id'>, change: Changeable): void {
    this.changes.update((changes) => new Map(changes).set(id, { ...changes.get(id), ...change }));
  }

  /** The back end has sent these anew, and knows better. Older records of them, on other screens, follow. */
  renew(posts: readonly PostModel[]): void {
    const known = this.changes();
    const sent = posts.filter(({ id }) => known.has(id));
    if (!sent.length) return;
    const changes = new Map(known);
    for (const { id, isLiked, likesCount, isFavourite, commentsCount, images } of sent) {
      changes.set(id, { isLiked, likesCount, isFavourite, commentsCount, ...(images && { images }) });
    }
    this.changes.set(changes);
  }
}
