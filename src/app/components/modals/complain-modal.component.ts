import { Component, inject, input } from '@angular/core';

import { accepted } from '../../helpers/accepted';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { injectDialog } from '../../services/overlays';
import { ReasonFormComponent } from './reason-form.component';

export interface ReportedContent {
  readonly contentType: string;
  readonly contentID: string | number;
  readonly postTitle: string;
  readonly postUrl: string;
}

@Component({
  selector: 'app-complain-modal',
  imports: [ReasonFormComponent],
  template: `
    <app-reason-form
      heading="Report Abuse"
      placeholder="Description"
      (submitted)="submitComplain($event)"
      (closed)="dialog.dismiss('Cross click')"
    />
  `,
})
export class ComplainModalComponent {
  readonly content = input.required<ReportedContent>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly sending = oneAtATime();

  protected readonly dialog = injectDialog<'Submit click'>();

  /** The member can go on at once, and hears later how it went. */
  protected submitComplain(comment: string): void {
    const { contentID, contentType, postTitle, postUrl } = this.content();
    const { memberID, memberName } = this.authentication;
    void this.sending.run(async () => {
      const complaint = { contentID, contentType, comment, memberID, postTitle, postUrl, memberName };
      const refused = 'Could not report right now. please try again later.';
      await accepted(this.api.SaveMemberComplain(complaint), 'error', refused);
      this.notifications.showSuccess(`${contentType} has been reported as abused.`);
    });
    this.dialog.close('Submit click');
  }
}

/** "Report Abuse". */
export async function report(dialogs: Dialogs, content: ReportedContent): Promise<void> {
  await dialogs.open<'Submit click', ComplainModalComponent>(
    ComplainModalComponent,
    { content },
    { label: 'Report Abuse', static: true, registered: true },
  );
}
