/*
 * Opens a sheet in which a member picks reminder times for an announced live sale and stores them
 * through the API. The shared form shows title and times from `liveSale` and hands the ticked
 * times to `followLiveSchedule`. Its `done` output closes the sheet, and with that
 * `remindOfLiveSale` finishes.
 */
import { Component, inject, input } from '@angular/core';

import { ReminderTimes } from '../../models/event.model';
import { PostLiveSale } from '../../models/post.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { injectOverlay } from '../../services/overlays';
import { Sheets } from '../../services/sheets';
import { ReminderTimesComponent } from './reminder-times.component';
import { SheetFrameComponent } from './sheet-frame.component';

@Component({
  selector: 'app-livesale-follow-up',
  imports: [ReminderTimesComponent, SheetFrameComponent],
  template: `
    <app-sheet-frame heading="Live Session Follow Up">
      <app-reminder-times [coming]="liveSale()" [save]="followLiveSchedule" (done)="sheet.close()" />
    </app-sheet-frame>
  `,
})
export class LivesaleFollowUpComponent {
  readonly liveSale = input.required<PostLiveSale>();
  /**
   * Passed separately from `liveSale`, which serves the display; this id is what the reminder is
   * stored under.
   */
  readonly liveSaleID = input.required<number | string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  protected readonly sheet = injectOverlay();

  /**
   * Must stay an arrow function: the form calls it as a plain value, and a method would lose
   * `this`. It returns the request unsubscribed, and the form subscribes to it.
   */
  protected readonly followLiveSchedule = (times: ReminderTimes) => {
    const { memberID } = this.authentication;
    return this.api.AddLiveScheduleFollowUp({ ...times, liveSaleID: this.liveSaleID(), memberID });
  };
}

/** "Remind Me" of an announced live sale. */
export async function remindOfLiveSale(
  sheets: Sheets,
  liveSale: PostLiveSale,
  liveSaleID: number | string,
): Promise<void> {
  await sheets.open(LivesaleFollowUpComponent, { liveSale, liveSaleID }, { label: 'Live Session Follow Up' });
}
