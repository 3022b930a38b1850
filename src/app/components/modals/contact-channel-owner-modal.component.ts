/*
 * Wraps the shared message form in a dialog for writing about one piece of content in a channel.
 * The opener supplies both ids as inputs, the form emits subject and details, and submit joins
 * them with the member's ID into one message. The request and the texts for its two outcomes go to
 * the function from sentLater, and the dialog closes without waiting for an answer.
 */
import { Component, inject, input } from '@angular/core';

import { MemberMessage, MessageSubject } from '../../models/post-reaction.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { injectOverlay } from '../../services/overlays';
import { MessageFormComponent } from './message-form.component';
import { sentLater } from './sent-later';

@Component({
  selector: 'app-contact-channel-owner-modal',
  imports: [MessageFormComponent],
  template: `
    <app-message-form
      heading="Contact Community Owner"
      firstSubject="Suggestion"
      (submitted)="submit($event.subject ?? 'Suggestion', $event.details)"
      (closed)="dialog.close()"
    />
  `,
})
export class ContactChannelOwnerModalComponent {
  readonly contentID = input.required<MemberMessage['contentID']>();
  readonly channelID = input.required<number>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly send = sentLater();

  protected readonly dialog = injectOverlay();

  /**
   * While the member leaves the select alone the form emits no subject, so the template passes
   * 'Suggestion', the same value it gives as firstSubject. Change the two together.
   */
  protected submit(subject: MessageSubject, details: string): void {
    const { memberID } = this.authentication;
    const message = { contentID: this.contentID(), channelID: this.channelID(), subject, details, memberID };
    this.send(this.api.SaveMemberMessage(message), {
      sent: 'Notification sent',
      refused: 'Could not send notification. please try again later.',
    });
    this.dialog.close();
  }
}

/** Lets the member write to the owner of a channel about one piece of its content. */
export async function contactChannelOwner(
  dialogs: Dialogs,
  content: Pick<MemberMessage, 'contentID' | 'channelID'>,
): Promise<void> {
  const options = { label: 'Contact Community Owner', static: true, registered: true };
  // The promise carries no result, so a caller cannot learn from it whether a message was sent.
  await dialogs.open(ContactChannelOwnerModalComponent, content, options);
}
