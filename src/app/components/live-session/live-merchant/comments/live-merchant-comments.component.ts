/*
 * Sends a line of chat to the room of a live session and reports to the chat line whether it went
 * out. The function at the end opens the component in a sheet and passes on the stream id and the
 * connection as its inputs.
 */
import { Component, inject, input } from '@angular/core';

import { ChatLineComponent } from '../../../../common-components/live/chat-line.component';
import { RoomVoice } from '../../../../models/live-socket-message.model';
import { AuthenticationService } from '../../../../services/authentication.service';
import { liveComment } from '../../../../services/live/live-comment';
import { NotificationService } from '../../../../services/notification.service';
import { Sheets } from '../../../../services/sheets';

/** Where a member writes one line for the chat of a live session. The room shows it when the server relays it. */
@Component({
  selector: 'app-live-merchant-comments',
  imports: [ChatLineComponent],
  template: `<app-chat-line [sessionID]="sessionID()" [say]="say" />`,
})
export class LiveMerchantCommentsComponent {
  /** The stream id. */
  readonly sessionID = input.required<string>();
  readonly connection = input.required<RoomVoice>();

  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  /**
   * An arrow function, since the template hands it on as a value and it must keep its this. Blank
   * text ends here without a warning.
   */
  protected readonly say = (text: string) => {
    if (!text.trim()) return undefined;
    const comment = liveComment(this.authentication, text);
    // Only the returned comment gets the session id added here. If the room doesn't take the line,
    // the result is undefined.
    if (this.connection().say('chat', comment)) return { ...comment, live_session_id: this.sessionID() };
    this.notifications.showWarning('The chat is not connected yet. Please try again in a moment.');
    return undefined;
  };
}

export async function writeLiveComment(sheets: Sheets, sessionID: string, connection: RoomVoice): Promise<void> {
  await sheets.open(LiveMerchantCommentsComponent, { sessionID, connection }, { label: 'Comment' });
}
