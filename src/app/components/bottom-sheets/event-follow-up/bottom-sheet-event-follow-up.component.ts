/*
 * Opens a sheet in which a member picks reminder times for an event and stores them through the
 * API. The form inside collects the times and calls `followEvent` with them; its `done` output
 * then closes the sheet, which lets `remindOfEvent` finish.
 */
import { Component, inject, input } from '@angular/core';

import { EventModel, ReminderTimes } from '../../../models/event.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { injectOverlay } from '../../../services/overlays';
import { Sheets } from '../../../services/sheets';
import { ReminderTimesComponent } from '../reminder-times.component';
import { SheetFrameComponent } from '../sheet-frame.component';

@Component({
  selector: 'app-bottom-sheet-event-follow-up',
  imports: [ReminderTimesComponent, SheetFrameComponent],
  template: `
    <app-sheet-frame heading="Event Follow Up">
      <app-reminder-times [coming]="eventModel()" [save]="followEvent" (done)="sheet.close()" />
    </app-sheet-frame>
  `,
})
export class BottomSheetEventFollowUpComponent {
  readonly eventModel = input.required<EventModel>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  protected readonly sheet = injectOverlay();

  /**
   * An arrow function, since the form receives it as a value and calls it without this component
   * as `this`. The event and member ids are read at the call, not when the sheet is created.
   */
  protected readonly followEvent = (times: ReminderTimes) =>
    this.api.AddEventFollowUp({ ...times, eventID: this.eventModel().id, memberID: this.authentication.memberID });
}

/** "Remind Me" of an event. */
export async function remindOfEvent(sheets: Sheets, eventModel: EventModel): Promise<void> {
  await sheets.open(BottomSheetEventFollowUpComponent, { eventModel }, { label: 'Event Follow Up' });
}
