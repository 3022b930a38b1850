import { Component, inject, input, viewChild } from '@angular/core';

import { LONGEST_LINE } from '../../helpers/live/readable';
import { LiveSessionCommentModel } from '../../models/live-session.model';
import { ApiService } from '../../services/api.service';
import { NotificationService } from '../../services/notification.service';
import { injectOverlay, whenShown } from '../../services/overlays';
import { writing } from '../../services/writings';
import { MessageFieldComponent } from '../message-field.component';

/** Fills a sheet in which one line is written for the chat of a live session. */
@Component({
  selector: 'app-chat-line',
  imports: [MessageFieldComponent],
  // Below the handle of the sheet.
  styles: ':host { display: block; padding-top: var(--space-4); }',
  template: `
    <app-message-field
      placeholder="Write something to comment"
      [maxlength]="longest"
      [(text)]="line().text"
      (send)="postComment()"
    />
  `,
})
export class ChatLineComponent {
  /** The stream id. */
  readonly sessionID = input.required<string>();
  /** Says the text in the room, and answers what is stored of it; nothing when the sheet has to stay. */
  readonly say = input.required<(text: string) => Partial<LiveSessionCommentModel> | undefined>();

  private readonly api = inject(ApiService);
  private readonly notifications = inject(NotificationService);
  private readonly sheet = injectOverlay();

  private readonly field = viewChild.required(MessageFieldComponent);
  protected readonly longest = LONGEST_LINE;
  protected readonly line = writing(() => `live ${this.sessionID()}`);
  /** A second tap, while the sheet goes, sends nothing. */
  private isSaid = false;

  constructor() {
    whenShown(() => this.field().focus());
  }

  protected postComment(): void {
    const comment = this.isSaid ? undefined : this.say()(this.line().text());
    if (!comment) return;
    this.isSaid = true;
    this.line().text.set('');
    // It stands in the room already: the member doesn't wait for this.
    this.api.InsertUpdateLiveSessionComments(comment).subscribe({
      next: ({ status }) => {
        if (status !== 'success') this.notifications.showWarning(notStored);
      },
      error: () => undefined,
    });
    this.sheet.close();
  }
}

const notStored = 'Unable to post your comment at this. please try again.';
