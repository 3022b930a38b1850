import { LiveSessionModel } from '../models/live-session.model';
import { PostModel } from '../models/post.model';
import { parseJson } from './parse-json';

/** What the gallery and the recordings of sessions start with: the post or session that was opened last, as its card knew it. */
interface OpenedRecords {
  readonly post: PostModel;
  readonly livedata: LiveSessionModel;
  /** The one that the merchant hosts. */
  readonly livemerchantmodel: LiveSessionModel;
}

/** Left by the opener, in session storage, since it would make an address too long. A link leaves nothing. */
export const openedRecord = {
  keep(name: keyof OpenedRecords, record: object): void {
    sessionStorage.setItem(name, JSON.stringify(record));
  },

  read<Name extends keyof OpenedRecords>(name: Name): Partial<OpenedRecords[Name]> | undefined {
    return parseJson(sessionStorage.getItem(name)) as Partial<OpenedRecords[Name]> | undefined;
  },

  /** They show what the member has liked. */
  clear(): void {
    sessionStorage.removeItem('post');
    sessionStorage.removeItem('livedata');
    sessionStorage.removeItem('livemerchantmodel');
  },
};
