/*
 * Collects a subject and a text and emits both in one event on submit; sending, checking and
 * closing are left to the parent. The select starts on firstSubject, but the subject signal stays
 * undefined until the member changes the choice. A parent therefore has to supply its own default,
 * as both contact dialogs do in their templates.
 */
import { Component, input, output, signal } from '@angular/core';
import { IonSelect, IonSelectOption, IonTextarea } from '@ionic/angular';

import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { MessageSubject } from '../../models/post-reaction.model';
import { DialogHeaderComponent } from './dialog-header.component';

/**
 * The value is what gets emitted, the label what is read: choosing "Payment Issue" emits
 * 'Payment_Issue'. Values must stay unique, since the template tracks the options by them.
 */
const subjects: { value: MessageSubject; label: string }[] = [
  { value: 'Suggestion', label: 'Suggestion' },
  { value: 'Complain', label: 'Complain' },
  { value: 'Payment_Issue', label: 'Payment Issue' },
];

/** What fills a dialog in which the member writes to somebody about one of three subjects. */
@Component({
  selector: 'app-message-form',
  imports: [DialogHeaderComponent, IonSelect, IonSelectOption, IonTextarea, SubmitButtonComponent],
  template: `
    <app-dialog-header [heading]="heading()" (closed)="closed.emit()" />
    <form class="form" (submit)="$event.preventDefault(); submitted.emit({ subject: subject(), details: details() })">
      <ion-select
        label="Subject"
        labelPlacement="stacked"
        interface="modal"
        [interfaceOptions]="{ header: 'Subject', breakpoints: [0, 0.6, 1], initialBreakpoint: 0.6 }"
        [value]="firstSubject()"
        (ionChange)="subject.set($event.detail.value)"
      >
        @for (choice of subjects; track choice.value) {
          <ion-select-option [value]="choice.value">{{ choice.label }}</ion-select-option>
        }
      </ion-select>
      <ion-textarea
        label="Details"
        labelPlacement="stacked"
        placeholder="Write details here.."
        [maxlength]="500"
        [counter]="true"
        [rows]="5"
        [value]="details()"
        (ionInput)="details.set($event.detail.value ?? '')"
      />
      <app-submit-button class="form-foot" [busy]="false">Submit</app-submit-button>
    </form>
  `,
})
export class MessageFormComponent {
  readonly heading = input.required<string>();
  /** The subject that is chosen at first. */
  readonly firstSubject = input.required<MessageSubject>();
  /** Without a subject when the member has not touched the first one. */
  readonly submitted = output<{ subject: MessageSubject | undefined; details: string }>();
  /**
   * Passes on the close button of the header. The parent owns the dialog and has to close it.
   */
  readonly closed = output();

  /**
   * A template can read only members of its class, hence this reference to the constant.
   */
  protected readonly subjects = subjects;
  /**
   * Set by ionChange alone. The select is bound to firstSubject, so the choice shown at first
   * never arrives here by itself.
   */
  protected readonly subject = signal<MessageSubject | undefined>(undefined);
  /**
   * Stays a string when the field reports null, and the textarea limits typing to 500 characters.
   * It may be empty on submit, which the form does not check.
   */
  protected readonly details = signal('');
}
