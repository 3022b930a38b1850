import { Dialogs } from '../../services/dialogs';

export interface MutedContent {
  readonly contentType: 'Post' | 'LiveSession' | 'Channel';
  /** The post's `sqlID` or the live session's id. */
  readonly contentID: string | number;
  readonly channelID: number;
  readonly authorName: string;
}

/** "Mute". Screens hear of it from `SharedService`. */
export function mute(dialogs: Dialogs, content: MutedContent): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([content, dialogs])));
}
