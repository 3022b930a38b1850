import { PostModel } from '../../models/post.model';
import { parseJson } from '../parse-json';

const KEPT = 'timelineData_Community';

/** Posts. Phones give little room, and a longer list would take longer to write than a scroll can wait. */
const MOST = 200;

/** What the member's communities have posted, kept for the next visit until the app ends or the member signs out. */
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
