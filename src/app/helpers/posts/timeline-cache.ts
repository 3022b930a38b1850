import { PostModel } from '../../models/post.model';
import { parseJson } from '../parse-json';

const KEPT = 'timelineData_Community';

/** The most posts that are kept. Phones give little storage, and writing a longer list would interrupt scrolling. */
const MOST = 200;

/**
 * The posts of the member's communities, shown at once at the next visit. They are kept until the app ends or the member signs
 * out.
 */
export const timelineCache = {
  read(): PostModel[] | undefined {
    const posts = parseJson(sessionStorage.getItem(KEPT));
    return Array.isArray(posts) ? (posts as PostModel[]) : undefined;
  },

  write(posts: readonly PostModel[]): void {
    sessionStorage.setItem(KEPT, JSON.stringify(posts.slice(0, MOST)));
  },

  clear(): void {
    sessionStorage.removeItem(KEPT);
  },
};
