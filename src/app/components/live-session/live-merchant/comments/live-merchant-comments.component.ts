import { Component, inject, input, signal, viewChild } from '@angular/core';
import { IonModalToken } from '@ionic/angular';

import { environment } from '../../../../../environments/environment';
import { MessageFieldComponent } from '../../../../common-components/message-field.component';
import { LiveSessionCommentModel } from '../../../../models/live-session.model';
import { RoomVoice } from '../../../../models/live-socket-message.model';
import { ApiService } from '../../../../services/api.service';
import { AuthenticationService } from '../../../../services/authentication.service';
import { NotificationService } from '../../../../services/notification.service';
import { injectSheet } from '../../../../services/overlays';
import { Sheets } from '../../../../services/sheets';

/** Where a member writes one line for the chat of a live session. The room shows it when the server relays it. */
@Component({
  selector: 'app-live-merchant-comments',
  imports: [MessageFieldComponent],
  // Below the handle of the sheet.
  styles: ':host { display: block; padding-top: var(--space-4); }',
  template: ` <app-message-field placeholder="Write something to comment" [(text)]="text" (send)="postComment()" /> `,
})
export class LiveMerchantCommentsComponent {
  /** The stream id. */
  readonly sessionID = input.required<string>();
  readonly connection = input.required<RoomVoice>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly sheet = injectSheet();

  private readonly field = viewChild.required(MessageFieldComponent);
  protected readonly text = signal('');

  constructor() {
    inject(IonModalToken).addEventListener('ionModalDidPresent', () => this.field().focus(), { once: true });
  }

  protected postComment(): void {
    const text = this.text();
    if (!text.trim()) return;
    const { accountID, memberName, currentUserValue } = this.authentication;
    const { profileImage = '' } = currentUserValue?.memberInfo ?? {};
    const comment: LiveSessionCommentModel = {
      question: '',
      answer: '',
      comment: text,
      message: text,
      username: memberName,
      user_id: accountID,
      userPicture: profileImage || environment.defaultAvatar,
    };
    if (!this.connection().say('chat', comment)) {
      this.notifications.showWarning('The chat is not connected yet. Please try again in a moment.');
      return;
    }
    // A second tap, while the sheet goes, has nothing to send.
    this.text.set('');
    // It stands in the room already: the member doesn't wait for this.
    this.api.InsertUpdateLiveSessionComments({ ...comment, live_session_id: this.sessionID() }).subscribe({
      next: ({ status }) => {
        if (status !== 'success') this.notifications.showWarning(notStored);
      },
      error: () => undefined,
    });
    this.sheet.close();
  }
}

const notStored = 'Unable to post your comment at this. please try again.';

export async function writeLiveComment(sheets: Sheets, sessionID: string, connection: RoomVoice): Promise<void> {
  await sheets.open(LiveMerchantCommentsComponent, { sessionID, connection }, { label: 'Comment' });
}
