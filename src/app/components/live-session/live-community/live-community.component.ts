import { Component, computed, inject, input, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { map } from 'rxjs';

import { environment } from '../../../../environments/environment';
import { DonateBadgeComponent } from '../../../common-components/live/donate-badge.component';
import { LiveChatComponent } from '../../../common-components/live/live-chat.component';
import { LiveHeaderComponent } from '../../../common-components/live/live-header.component';
import { LiveStageComponent } from '../../../common-components/live/live-stage.component';
import { unlessRefused } from '../../../helpers/accepted';
import { publicLink } from '../../../helpers/public-link';
import { getBoolean, idFrom } from '../../../helpers/utils';
import { whileVisited } from '../../../helpers/while-visited';
import { LiveSessionModel } from '../../../models/live-session.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { LiveRoomSocket } from '../../../services/live/live-room-socket';
import { WatchClock } from '../../../services/live/watch-clock';
import { Sheets } from '../../../services/sheets';
import { PayingSheets } from '../../bottom-sheets/paying-sheets';
import { share } from '../../modals/share/share-modal.component';
import { writeLiveComment } from '../live-merchant/comments/live-merchant-comments.component';

/** A community's live session, with its chat. */
@Component({
  selector: 'app-live-community',
  imports: [DonateBadgeComponent, LiveChatComponent, LiveHeaderComponent, LiveStageComponent],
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
  readonly donation_button_text = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly clock = inject(WatchClock);
  private readonly dialogs = inject(Dialogs);
  private readonly paying = inject(PayingSheets);
  private readonly router = inject(Router);
  private readonly sheets = inject(Sheets);

  protected readonly streamID = computed(() => this.liveSessionID() ?? '');
  protected readonly hasEnded = signal(false);
  protected readonly room = new LiveRoomSocket({
    lists: { chat: 'scrolls', join: 'scrolls', donate: 'scrolls' },
    onSaid: { sessionEnded: () => this.hasEnded.set(true) },
  });

  /** What shared links leave out. */
  private readonly record = rxResource({
    params: () => (this.community_title() && this.donation_button_text() ? undefined : this.liveSessionID()),
    stream: ({ params }) =>
      this.api.GetLiveSessionByID(params).pipe(
        unlessRefused(),
        map(({ data }) => data[0]),
      ),
  });
  protected readonly session = computed(() => {
    const given: Partial<LiveSessionModel> = {
      title: this.community_title(),
      is_donation_enabled: getBoolean(this.is_donation_enabled()),
      donation_button_text: this.donation_button_text(),
    };
    const found = this.record.hasValue() ? this.record.value() : undefined;
    const { title = '', is_donation_enabled, donation_button_text = '' } = found ?? given;
    return {
      community_id: idFrom(this.community_id()),
      community_name: this.community_name() ?? '',
      community_logo: this.community_logo() ?? '',
      title,
      /** The words of the badge, if the session takes donations. */
      donation: is_donation_enabled ? donation_button_text : '',
    };
  });

  constructor() {
    whileVisited(this.streamID, (streamID, stay) => {
      this.hasEnded.set(false);
      const id = idFrom(this.id());
      this.countViewer(id, streamID);
      stay.add(this.clock.start(() => ({ is_live: true, post_type_id: 9, id }), { meanwhile: true, atEnd: true }));
    });
  }

  protected leave(): void {
    void this.router.navigate(['/home_member']);
  }

  protected comment(): void {
    void writeLiveComment(this.sheets, this.streamID(), this.room.voice);
  }

  protected donate(wording: string): void {
    const content = {
      channelID: this.session().community_id,
      contentID: this.streamID(),
      contentType: 'liveSession',
      postID: 0,
    };
    void this.paying.donate(content, { donate: wording, room: this.room.voice });
  }

  protected share(): void {
    const { community_id, community_name, community_logo } = this.session();
    void share(this.dialogs, {
      contentType: 'channel',
      contentID: community_id,
      title: `${community_name} is live now`,
      desc: 'Hey, come and join community live sale on Lumavo',
      url: publicLink.liveCommunity({
        liveSessionID: this.streamID(),
        community_name: community_name.replace(' ', ''),
        community_logo: community_logo || environment.defaultLogoUrl,
        community_id,
        id: idFrom(this.id()),
      }),
    });
  }

  private countViewer(id: number, session_id: string): void {
    const { community_id, community_name, community_logo } = this.session();
    const viewer = {
      id,
      session_id,
      community_name,
      community_logo,
      community_id,
      userId: this.authentication.accountID,
    };
    this.api
      .AddLiveSessionViewersCount({ ...viewer, title: this.community_title() ?? '' })
      .subscribe({ error: () => undefined });
  }
}
