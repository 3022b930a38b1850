/*
 * Wraps the shared message form in a dialog that registers a question under the member's account.
 * The form emits subject and details; submit stops on empty details, and otherwise hands the
 * request to the function from sentLater together with the texts for both outcomes. The dialog
 * then closes without waiting for the answer.
 */
import { Component, inject } from '@angular/core';

import { SupportQuery } from '../../models/post-reaction.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { injectOverlay } from '../../services/overlays';
import { MessageFormComponent } from './message-form.component';
import { sentLater } from './sent-later';

@Component({
  selector: 'app-contact-us-modal',
  imports: [MessageFormComponent],
  template: `
    <app-message-form
      heading="Contact Us"
      firstSubject="Payment_Issue"
      (submitted)="submit($event.subject ?? 'Payment Issue', $event.details)"
      (closed)="dialog.close()"
    />
  `,
})
export class ContactUsModalComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly send = sentLater();

  protected readonly dialog = injectOverlay();

  protected submit(subject: SupportQuery['subject'], details: string): void {
    // Returning before the send and the close keeps the dialog open, with the chosen subject still
    // in place, so the member can add the text and submit again.
    if (!details) return this.notifications.showWarning('You must enter details to submit your query');
    // The account is identified by accountID here, whereas the message to a community owner
    // carries memberID.
    this.send(this.api.RegisterComplain({ userId: this.authentication.accountID, subject, details }), {
      sent: 'Message sent. Someone will contact you soon',
      refused: 'Could not send message. please try again later.',
    });
    this.dialog.close();
  }
}

/** "Contact Us": a question to the people behind the app. */
export async function contactUs(dialogs: Dialogs): Promise<void> {
  const options = { label: 'Contact Us', static: true, registered: true };
  await dialogs.open(ContactUsModalComponent, {}, options);
}
