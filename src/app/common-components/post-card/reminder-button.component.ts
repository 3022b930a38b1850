import { Component, inject, input } from '@angular/core';
import { IonButton, IonIcon } from '@ionic/angular';

import { PayingSheets } from '../../components/bottom-sheets/paying-sheets';
import { EventModel } from '../../models/event.model';

/** Puts an event among those that the member is reminded of. */
@Component({
  selector: 'app-reminder-button',
  imports: [IonButton, IonIcon],
  template: `
    <ion-button (click)="paying.remindOfEvent(event())">
      <ion-icon slot="start" aria-hidden="true" name="notifications" />
      Remind Me
    </ion-button>
  `,
})
export class ReminderButtonComponent {
  readonly event = input.required<EventModel>();

  protected readonly paying = inject(PayingSheets);
}
