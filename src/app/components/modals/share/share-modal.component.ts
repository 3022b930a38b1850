import { Dialogs } from '../../../services/dialogs';

export interface SharedContent {
  readonly contentType: string;
  readonly contentID: string | number;
  readonly title: string;
  readonly desc?: string;
  readonly url?: string;
  readonly imageUrl?: string | null | undefined;
}

export function share(dialogs: Dialogs, content: SharedContent): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([content, dialogs])));
}
