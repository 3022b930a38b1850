import { Component, inject } from '@angular/core';

import { accepted } from '../../helpers/accepted';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { SupportQuery } from '../../models/post-reaction.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { injectDialog } from '../../services/overlays';
import { MessageFormComponent } from './message-form.component';

@Component({
  selector: 'app-contact-us-modal',
  imports: [MessageFormComponent],
  template: `
    <app-message-form
      heading="Contact Us"
      firstSubject="Payment_Issue"
      (submitted)="submit($event.subject ?? 'Payment Issue', $event.details)"
      (closed)="dialog.dismiss('Cross click')"
    />
  `,
})
export class ContactUsModalComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly sending = oneAtATime();

  protected readonly dialog = injectDialog<'Submit click'>();

  /** The member can go on at once, and hears later how it went. */
  protected submit(subject: SupportQuery['subject'], details: string): void {
    if (!details) return this.notifications.showWarning('You must enter details to submit your query');
    void this.sending.run(async () => {
      const refused = 'Could not send message. please try again later.';
      const query = { userId: this.authentication.accountID, subject, details };
      await accepted(this.api.RegisterComplain(query), 'error', refused);
      this.notifications.showSuccess('Message sent. Someone will contact you soon');
    });
    this.dialog.close('Submit click');
  }
}

/** "Contact Us": a question to the people behind the app. */
export async function contactUs(dialogs: Dialogs): Promise<void> {
  const options = { label: 'Contact Us', static: true, registered: true };
  await dialogs.open(ContactUsModalComponent, {}, options);
}
