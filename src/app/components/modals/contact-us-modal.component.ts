import { Component, inject, signal } from '@angular/core';
import { IonSelect, IonSelectOption, IonTextarea } from '@ionic/angular';

import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { accepted } from '../../helpers/accepted';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { SupportQuery } from '../../models/post-reaction.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { injectDialog } from '../../services/overlays';
import { DialogHeaderComponent } from './dialog-header.component';

@Component({
  selector: 'app-contact-us-modal',
  imports: [DialogHeaderComponent, IonSelect, IonSelectOption, IonTextarea, SubmitButtonComponent],
  templateUrl: './contact-us-modal.component.html',
})
export class ContactUsModalComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly sending = oneAtATime();

  protected readonly dialog = injectDialog<'Submit click'>();
  protected readonly subject = signal<SupportQuery['subject']>('Payment Issue');
  protected readonly details = signal('');

  /** The member can go on at once, and hears later how it went. */
  protected submit(): void {
    const query = { userId: this.authentication.accountID, subject: this.subject(), details: this.details() };
    if (!query.details) return this.notifications.showWarning('You must enter details to submit your query');
    void this.sending.run(async () => {
      const refused = 'Could not send message. please try again later.';
      await accepted(this.api.RegisterComplain(query), 'error', refused);
      this.notifications.showSuccess('Message sent. Someone will contact you soon');
    });
    this.dialog.close('Submit click');
  }
}

/** "Contact Us": a question to the people behind the app. */
export async function contactUs(dialogs: Dialogs): Promise<void> {
  const options = { label: 'Contact Us', static: true, registered: true };
  await dialogs.open<'Submit click', ContactUsModalComponent>(ContactUsModalComponent, {}, options);
}
