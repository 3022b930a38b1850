import { Component, inject, input } from '@angular/core';

import { accepted } from '../../helpers/accepted';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { MemberMessage, MessageSubject } from '../../models/post-reaction.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { injectDialog } from '../../services/overlays';
import { MessageFormComponent } from './message-form.component';

@Component({
  selector: 'app-contact-channel-owner-modal',
  imports: [MessageFormComponent],
  template: `
    <app-message-form
      heading="Contact Community Owner"
      firstSubject="Suggestion"
      (submitted)="submit($event.subject ?? 'Suggestion', $event.details)"
      (closed)="dialog.dismiss('Cross click')"
    />
  `,
})
export class ContactChannelOwnerModalComponent {
  readonly contentID = input.required<MemberMessage['contentID']>();
  readonly channelID = input.required<number>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly sending = oneAtATime();

  protected readonly dialog = injectDialog<'Submit click'>();

  /** The member can go on at once, and hears later how it went. */
  protected submit(subject: MessageSubject, details: string): void {
    const { memberID } = this.authentication;
    const message = { contentID: this.contentID(), channelID: this.channelID(), subject, details, memberID };
    void this.sending.run(async () => {
      const refused = 'Could not send notification. please try again later.';
      await accepted(this.api.SaveMemberMessage(message), 'error', refused);
      this.notifications.showSuccess('Notification sent');
    });
    this.dialog.close('Submit click');
  }
}

/** Lets the member write to the owner of a channel about one piece of its content. */
export async function contactChannelOwner(
  dialogs: Dialogs,
  content: Pick<MemberMessage, 'contentID' | 'channelID'>,
): Promise<void> {
  const options = { label: 'Contact Community Owner', static: true, registered: true };
  await dialogs.open(ContactChannelOwnerModalComponent, content, options);
}
