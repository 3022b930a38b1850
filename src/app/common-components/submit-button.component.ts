import { Component, input } from '@angular/core';
import { IonButton, IonSpinner } from '@ionic/angular';

/** The button that sends a form; it rests while the form is on its way. */
@Component({
  selector: 'app-submit-button',
  imports: [IonButton, IonSpinner],
  template: `
    <ion-button type="submit" expand="block" [disabled]="busy() || disabled()">
      <ng-content />
      @if (busy()) {
        <ion-spinner aria-label="Please wait" />
      }
    </ion-button>
  `,
})
export class SubmitButtonComponent {
  readonly busy = input.required<boolean>();
  /** Something is still missing. */
  readonly disabled = input(false);
}
