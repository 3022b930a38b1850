import { Component, computed, inject, input } from '@angular/core';

import { DonateBadgeComponent } from '../../../common-components/live/donate-badge.component';
import { PayingSheets } from '../../bottom-sheets/paying-sheets';
import { RecordedSessionComponent } from './recorded-session.component';
import { Recording } from './recording';

/** The recording of a community's live session. It still takes donations. */
@Component({
  selector: 'app-recordedlivecommunity',
  imports: [DonateBadgeComponent, RecordedSessionComponent],
  template: `
    <app-recorded-session
      route="recordedlivecommunity"
      description="Live - Lumavo Media"
      unfollowQuestion="Are you sure you want to leave this community?"
      [recording]="recording"
    />
    @if (wording(); as text) {
      <app-donate-badge [text]="text" (donate)="donate(text)" />
    }
  `,
  styles: `
    // Below the time that is left.
    app-donate-badge {
      top: calc(var(--ion-safe-area-top, 0px) + var(--live-header) + 3rem);

      // On phones held sideways, the bar on which members move through the film is there.
      @media (max-height: 480px) {
        top: 55%;
      }
    }
  `,
})
export class RecordedlivecommunityComponent {
  /** The stream id, in links. */
  readonly liveSessionID = input<string>();

  private readonly paying = inject(PayingSheets);

  protected readonly recording = new Recording(this.liveSessionID, {
    lists: ['chat', 'join', 'donate'],
    firstReports: { atStart: true, meanwhile: true },
    laterReports: {},
  });
  protected readonly wording = computed(() => {
    const { is_donation_enabled, donation_button_text } = this.recording.session();
    return is_donation_enabled && donation_button_text;
  });

  protected donate(donate: string): void {
    const { session_id = '', community_id = 0 } = this.recording.session();
    const content = { channelID: community_id, contentID: session_id, contentType: 'liveSession', postID: 0 };
    void this.paying.donate(content, { donate, room: this.recording.room.voice });
  }
}
