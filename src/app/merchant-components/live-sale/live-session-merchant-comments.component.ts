/*
 * Takes one line of chat from the merchant, sends it to the hub and returns the record to be
 * stored. The chat line component gets `say` as an input and calls it with the text, so this class
 * handles the message and leaves the field to that component.
 */
import { Component, inject, input } from '@angular/core';

import { ChatLineComponent } from '../../common-components/live/chat-line.component';
import { HubConnection, tellHub } from '../../helpers/live/hub-connection';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';
import { Sheets } from '../../services/sheets';

/** Where the merchant writes one line for the chat of a live sale. */
@Component({
  selector: 'app-live-session-merchant-comments',
  imports: [ChatLineComponent],
  template: `<app-chat-line [sessionID]="sessionID()" [say]="say" />`,
})
export class LiveSessionMerchantCommentsComponent {
  readonly connection = input.required<HubConnection>();
  /** The stream id. */
  readonly sessionID = input.required<string>();

  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  /**
   * An arrow function, because it is passed on as a value and must keep its `this`. Undefined
   * means that there is nothing to store, and the sheet stays open.
   */
  protected readonly say = (comment: string) => {
    if (!comment.trim()) {
      this.notifications.showWarning('Enter Comment!');
      return undefined;
    }
    const { accountID: user_id, memberName: commentedByUser } = this.authentication;
    const live_session_id = this.sessionID();
    // Not awaited, and sent before the record is returned: neither a failing hub nor a refusal to
    // store holds up the other.
    void tellHub(this.connection(), 'SendMessage', commentedByUser, comment, live_session_id);
    return { comment, commentedByUser, user_id, live_session_id };
  };
}

export async function writeMerchantComment(
  sheets: Sheets,
  connection: HubConnection,
  sessionID: string,
): Promise<void> {
  await sheets.open(LiveSessionMerchantCommentsComponent, { connection, sessionID }, { label: 'Comment' });
}
