/*
 * Draws a single button. A tap takes the current event and hands it, with the sheet service, to
 * `remindOfEvent`, which does all further work.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { remindOfEvent } from '../../components/bottom-sheets/event-follow-up/bottom-sheet-event-follow-up.component';
import { IconDirective } from '../../helpers/icon.directive';
import { EventModel } from '../../models/event.model';
import { Sheets } from '../../services/sheets';

/** Puts an event among those that the member is reminded of. */
@Component({
  selector: 'app-reminder-button',
  imports: [IconDirective, IonButton],
  template: `
    <ion-button (click)="remind()">
      <ion-icon slot="start" name="notifications" />
      Remind Me
    </ion-button>
  `,
})
export class ReminderButtonComponent {
  readonly event = input.required<EventModel>();

  private readonly sheets = inject(Sheets);

  protected remind(): void {
    // `void` drops the promise, so the button neither waits for the outcome nor shows it.
    void remindOfEvent(this.sheets, this.event());
  }
}
