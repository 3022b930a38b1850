/*
 * Lets a member watch a community's session, donate to it and share it. The inputs go with the
 * component into WatchedSession, which provides the record, the session and the room that the rest
 * reads. Donating hands the session's ids and the voice of its room to the paying sheets.
 */
import { Component, computed, inject, input } from '@angular/core';

import { environment } from '../../../../environments/environment';
import { DonateBadgeComponent } from '../../../common-components/live/donate-badge.component';
import { publicLink } from '../../../helpers/links/public-link';
import { PayingSheets } from '../../bottom-sheets/paying-sheets';
import { WatchedSession } from '../watched-session';
import { WatchedSessionComponent } from '../watched-session.component';

/** A community's live session, with its chat. */
@Component({
  selector: 'app-live-community',
  imports: [DonateBadgeComponent, WatchedSessionComponent],
  templateUrl: './live-community.component.html',
})
export class LiveCommunityComponent {
  /** The stream id. */
  readonly liveSessionID = input<string>();
  readonly community_name = input<string>();
  readonly community_logo = input<string>();
  readonly community_id = input<string>();
  readonly community_title = input<string>();
  readonly id = input<string>();
  readonly is_donation_enabled = input<string>();

  private readonly paying = inject(PayingSheets);

  protected readonly live = new WatchedSession(this, {
    lists: ['chat', 'join', 'donate'],
  });
  /** The words of the badge, if the session takes donations and the link doesn't say otherwise. */
  protected readonly donation = computed(() => {
    // Before the record is there, the empty object makes the result undefined, and no badge has
    // words. The link carries text, hence the comparison with 'false': that word hides the badge
    // even if the record takes donations, while a link without it leaves the choice to the record.
    const { is_donation_enabled, donation_button_text } = this.live.record() ?? {};
    return this.is_donation_enabled() !== 'false' && is_donation_enabled && donation_button_text;
  });

  protected donate(wording: string): void {
    // Put together at the time of the call, so the ids are those of the session as it is then.
    const content = {
      channelID: this.live.session().community_id,
      contentID: this.live.streamID(),
      contentType: 'liveSession',
      postID: 0,
    };
    void this.paying.donate(content, { donate: wording, room: this.live.room.voice });
  }

  protected share(): void {
    const words = 'Hey, come and join community live sale on Lumavo';
    this.live.share(words, publicLink.liveCommunity, environment.defaultLogoUrl);
  }
}
