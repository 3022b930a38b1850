/*
 * Takes a description of what is wrong with some content and sends it as a complaint. The content
 * comes from the caller, the comment from the form and the name from the signed-in member. The
 * dialog closes as soon as the complaint is handed over.
 */
import { Component, inject, input } from '@angular/core';

import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { injectOverlay } from '../../services/overlays';
import { ReasonFormComponent } from './reason-form.component';
import { complaintSender } from './send-complaint';

interface ReportedContent {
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
      (closed)="dialog.close()"
    />
  `,
})
export class ComplainModalComponent {
  readonly content = input.required<ReportedContent>();

  private readonly authentication = inject(AuthenticationService);
  /**
   * Created with the component, and then called as a plain function for the complaint.
   */
  private readonly send = complaintSender();
  protected readonly dialog = injectOverlay();

  protected submitComplain(comment: string): void {
    this.send({ ...this.content(), comment, memberName: this.authentication.memberName });
    // Does not wait for the sending, so the member can go on at once and this dialog shows no
    // outcome.
    this.dialog.close();
  }
}

/** "Report Abuse". */
export async function report(dialogs: Dialogs, content: ReportedContent): Promise<void> {
  await dialogs.open(ComplainModalComponent, { content }, { label: 'Report Abuse', static: true, registered: true });
}
