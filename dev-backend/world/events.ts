/*
 * Finds a post by its id and pairs it with its event, or returns undefined if either is missing.
 */
import type { EventModel } from '../../src/app/models/event.model.ts';
import { eventIn, findPost, type Post } from './posts.ts';

export function findEvent(id: number | string): { post: Post; event: EventModel } | undefined {
  const post = findPost(id);
  const event = post && eventIn(post);
  return event && { post, event };
}
