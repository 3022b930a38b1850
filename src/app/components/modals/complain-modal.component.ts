import { Dialogs } from '../../services/dialogs';

export interface ReportedContent {
  readonly contentType: string;
  readonly contentID: string | number;
  readonly postTitle: string;
  readonly postUrl: string;
}

/** "Report Abuse". */
export function report(dialogs: Dialogs, content: ReportedContent): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([content, dialogs])));
}
