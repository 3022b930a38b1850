import { LiveSessionModel } from '../models/live-session.model';
import { PostModel } from '../models/post.model';
import { parseJson } from './parse-json';

/**
 * The post or session that the member has opened last. The gallery and the screens for recordings show it until they have loaded
 * their own.
 */
interface OpenedRecords {
  readonly post: PostModel;
  readonly livedata: LiveSessionModel;
  /** A session that the merchant hosts. */
  readonly livemerchantmodel: LiveSessionModel;
}

/** Whoever opens the screen leaves the record in the session storage, since it is too long for an address. A link leaves none. */
export const openedRecord = {
  keep(name: keyof OpenedRecords, record: object): void {
    sessionStorage.setItem(name, JSON.stringify(record));
  },

  read<Name extends keyof OpenedRecords>(name: Name): Partial<OpenedRecords[Name]> | undefined {
    return parseJson(sessionStorage.getItem(name)) as Partial<OpenedRecords[Name]> | undefined;
  },

  /** Is called when the member signs out: the records show what the member has liked. */
  clear(): void {
    sessionStorage.removeItem('post');
    sessionStorage.removeItem('livedata');
    sessionStorage.removeItem('livemerchantmodel');
  },
};
