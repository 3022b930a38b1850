import { computed, inject, Signal, signal } from '@angular/core';
import { Router } from '@angular/router';
import { map } from 'rxjs';

import { unlessRefused } from '../../helpers/accepted';
import { untilThere } from '../../helpers/keep-trying';
import { publicLink } from '../../helpers/links/public-link';
import { onVisit } from '../../helpers/pages/on-visit';
import { idFrom } from '../../helpers/utils';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedValue } from '../../services/lists/loaded-value';
import { EndedSessions } from '../../services/live/ended-sessions';
import { LiveRoomSocket, RoomRules } from '../../services/live/live-room-socket';
import { WatchClock } from '../../services/live/watch-clock';
import { Sheets } from '../../services/sheets';
import { share, ShareModalBlackComponent } from '../modals/share/share-modal.component';
import { writeLiveComment } from './live-merchant/comments/live-merchant-comments.component';

/** What the address of a live screen tells of its session. Its inputs are enough: `new WatchedSession(this, …)`. */
interface SessionLink {
  /** The stream id. */
  readonly liveSessionID: Signal<string | undefined>;
  readonly community_name: Signal<string | undefined>;
  readonly community_logo: Signal<string | undefined>;
  readonly community_id: Signal<string | undefined>;
  readonly community_title: Signal<string | undefined>;
  readonly id: Signal<string | undefined>;
}

/** The live session that a screen shows, with its room. The member counts as a viewer, and so does the time. */
export class WatchedSession {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly clock = inject(WatchClock);
  private readonly dialogs = inject(Dialogs);
  private readonly ended = inject(EndedSessions);
  private readonly router = inject(Router);
  private readonly sheets = inject(Sheets);

  readonly streamID = computed(() => this.link.liveSessionID() ?? '');
  readonly hasEnded = signal(false);
  readonly room: LiveRoomSocket;

  /** What the back end knows of it. Links come from anywhere: nothing is paid to whom only they name. */
  readonly record = untilThere(
    loadedValue(
      () => this.link.liveSessionID(),
      (streamID) =>
        this.api.GetLiveSessionByID(streamID).pipe(
          unlessRefused(),
          map((reply) => ({ ...reply, data: reply.data[0] })),
        ),
    ),
  );
  /** The link fills in the ids until the record is there. Its words are not shown: they can be anybody's. */
  readonly session = computed(() => {
    const record = this.record();
    return {
      id: record?.id ?? idFrom(this.link.id()),
      session_id: this.streamID(),
      community_id: record?.community_id ?? idFrom(this.link.community_id()),
      community_name: record?.community_name ?? '',
      community_logo: record?.community_logo ?? '',
      title: record?.title ?? '',
    };
  });

  constructor(
    private readonly link: SessionLink,
    rules: RoomRules,
  ) {
    const sessionEnded = () => {
      this.hasEnded.set(true);
      this.ended.add(this.streamID());
    };
    this.room = new LiveRoomSocket({ ...rules, onSaid: { ...rules.onSaid, sessionEnded } });
    onVisit((visit) => {
      this.hasEnded.set(false);
      this.countViewer();
      // The id becomes known late where the link leaves it out.
      const watched = this.clock.start(() => ({ is_live: true, post_type_id: 9, id: this.session().id }), {
        meanwhile: true,
        atEnd: true,
      });
      visit.add(watched);
    });
  }

  leave(): void {
    void this.router.navigate(['/home_member']);
  }

  comment(): void {
    void writeLiveComment(this.sheets, this.streamID(), this.room.voice);
  }

  /** `missingLogo` stands in the link of a channel without one. */
  share(desc: string, linkTo: typeof publicLink.liveSale, missingLogo = ''): void {
    const { id, session_id, community_id, community_name, community_logo } = this.session();
    const content = {
      contentType: 'channel',
      contentID: community_id,
      title: `${community_name} is live now`,
      desc,
      url: linkTo({
        liveSessionID: session_id,
        community_name: community_name.replace(' ', ''),
        community_logo: community_logo || missingLogo,
        community_id,
        id,
      }),
    };
    void share(this.dialogs, content, ShareModalBlackComponent);
  }

  private countViewer(): void {
    const viewer = {
      ...this.session(),
      community_name: this.link.community_name() ?? '',
      community_logo: this.link.community_logo() ?? '',
      title: this.link.community_title(),
      userId: this.authentication.accountID,
    };
    this.api.AddLiveSessionViewersCount(viewer).subscribe({ error: () => undefined });
  }
}
