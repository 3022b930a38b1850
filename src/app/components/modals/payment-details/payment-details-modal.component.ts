/*
 * Gathers a name, a country and a subject, and sends them as the comment of a complaint about one
 * piece of content. Each field writes its text through tell into a fixed slot of one array;
 * submitComplain joins the filled slots and hands the result to the sender from complaintSender.
 * The dialog closes right after that, without waiting for an answer.
 */
import { Component, input } from '@angular/core';
import { IonInput, IonSelect, IonSelectOption } from '@ionic/angular';

import { SubmitButtonComponent } from '../../../common-components/submit-button.component';
import { Dialogs } from '../../../services/dialogs';
import { injectOverlay } from '../../../services/overlays';
import { DialogHeaderComponent } from '../dialog-header.component';
import { complaintSender } from '../send-complaint';

/** "Report Abuse" for those who also say who they are. */
@Component({
  selector: 'app-payment-details-modal',
  imports: [DialogHeaderComponent, IonInput, IonSelect, IonSelectOption, SubmitButtonComponent],
  template: `
    <app-dialog-header heading="Report Abuse" (closed)="dialog.close()" />
    <form class="form" (submit)="$event.preventDefault(); submitComplain()">
      <ion-input aria-label="First name" placeholder="First name" (ionInput)="tell(0, $event.detail.value)" />
      <ion-input aria-label="Last name" placeholder="Last name" (ionInput)="tell(1, $event.detail.value)" />
      <ion-select aria-label="Country" placeholder="Country" (ionChange)="tell(2, $event.detail.value)">
        @for (country of ['Australia', 'Canada', 'USA']; track country) {
          <ion-select-option [value]="country">{{ country }}</ion-select-option>
        }
      </ion-select>
      <ion-input aria-label="Subject" placeholder="Subject" (ionInput)="tell(3, $event.detail.value)" />
      <app-submit-button class="form-foot" [busy]="false">Submit</app-submit-button>
    </form>
  `,
})
export class PaymentDetailsModalComponent {
  /**
   * Together with contentID this names what is reported. Both pass unchanged from the opener into
   * the complaint.
   */
  readonly contentType = input.required<string>();
  readonly contentID = input.required<string | number>();

  private readonly send = complaintSender();
  protected readonly dialog = injectOverlay();

  /** What the fields say, in their order. */
  private readonly details = ['', '', '', ''];

  /**
   * The index is the field's place in the template: 0 first name, 1 last name, 2 country, 3
   * subject. A new field needs its own slot, and the order of the slots is the order in the
   * comment. A cleared field becomes '' and so drops out again.
   */
  protected tell(field: number, text: string | null | undefined): void {
    this.details[field] = text ?? '';
  }

  protected submitComplain(): void {
    // Empty slots are skipped so that no stray commas appear: 'Amina', '', 'Canada', '' gives
    // "Amina, Canada". With nothing filled in, the comment is an empty string and is still sent.
    const comment = this.details.filter(Boolean).join(', ');
    this.send({ contentType: this.contentType(), contentID: this.contentID(), comment });
    this.dialog.close();
  }
}

export async function reportPayment(dialogs: Dialogs, contentType: string, contentID: string | number): Promise<void> {
  await dialogs.open(
    PaymentDetailsModalComponent,
    { contentType, contentID },
    { label: 'Report Abuse', registered: true },
  );
}
