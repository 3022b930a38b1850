import { computed, inject, Signal, signal } from '@angular/core';
import { EMPTY, mergeMap, Observable, Subscription, switchMap, tap } from 'rxjs';

import { unlessRefused } from '../../../helpers/accepted';
import { keepTrying } from '../../../helpers/keep-trying';
import { openedRecord } from '../../../helpers/opened-record';
import { whileVisited } from '../../../helpers/pages/while-visited';
import { LiveSessionModel } from '../../../models/live-session.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { LiveRoomSocket, RoomRules } from '../../../services/live/live-room-socket';
import { Reports, WatchClock } from '../../../services/live/watch-clock';

type Session = Partial<LiveSessionModel>;

/** What tells the two screens for recordings apart. */
interface RecordingRules {
  readonly lists: RoomRules['lists'];
  /** How the watch time is reported at the first visit, and at later ones. */
  readonly firstReports: Reports;
  readonly laterReports: Reports;
}

/** The recorded session that a screen shows: the one of its link, else the record that its opener has left. */
export class Recording {
  private readonly api = inject(ApiService);
  private readonly clock = inject(WatchClock);

  private wasVisited = false;

  readonly session = signal<Session>({});
  /** The back end has told all that it knows. */
  readonly isLookedUp = signal(false);
  readonly viewers = signal<number | undefined>(undefined);
  /** What is said there stands below the saved chat, whatever the film shows. */
  readonly room: LiveRoomSocket;

  constructor(
    link: Signal<string | undefined>,
    private readonly rules: RecordingRules,
  ) {
    this.room = new LiveRoomSocket({ lists: rules.lists, moderated: true, asVisitor: true });
    // Another screen may leave its own record later: this page shows the same session as long as it lives.
    const left = openedRecord.read('livedata') ?? {};
    const chosen = computed(() => {
      const session_id = link();
      return !session_id || session_id === left.session_id ? left : { session_id };
    });
    whileVisited(chosen, (session, stay) => this.watch(session, stay));
  }

  private watch(chosen: Session, stay: Subscription): void {
    const reports = this.wasVisited ? this.rules.laterReports : this.rules.firstReports;
    if (!this.wasVisited) this.session.set(chosen);
    this.wasVisited = true;
    if (chosen.session_id) this.room.join(chosen.session_id);

    const lookedUp = () => this.isLookedUp.set(true);
    let id: number | undefined;
    stay.add(this.clock.start(() => ({ is_live: false, post_type_id: 9, ...(id && { id }) }), reports));
    stay.add(
      this.lookUp(chosen)
        .pipe(
          tap({ complete: lookedUp, error: lookedUp }),
          tap((found) => {
            id = found.id;
            this.session.set(merged(chosen, found));
            // The record of an announced sale comes without its room.
            if (!chosen.session_id) this.room.join(found.session_id);
          }),
          switchMap(({ session_id }) => this.find(this.api.GetLiveSessionByID(session_id))),
        )
        .subscribe({ next: ({ subscriber_count }) => this.viewers.set(subscriber_count), error: () => undefined }),
    );
  }

  private lookUp({ post_id, session_id }: Session): Observable<LiveSessionModel> {
    if (post_id) return this.find(this.api.GetLiveSessionByPostID(post_id));
    return session_id ? this.find(this.api.GetLiveSessionByID(session_id)) : EMPTY;
  }

  /** Completes without a value when there is no such session. */
  private find(request: Observable<Reply<LiveSessionModel[]>>): Observable<LiveSessionModel> {
    return request.pipe(
      keepTrying(),
      unlessRefused(),
      mergeMap(({ data }) => data.slice(0, 1)),
    );
  }
}

/** The record of a post is shown as it is: the back end only gives its ids. Any other is replaced by the latest. */
function merged(chosen: Session, found: LiveSessionModel): Session {
  if (!chosen.post_id) return { ...found, ...(chosen.noofviews !== undefined && { noofviews: chosen.noofviews }) };
  return { ...chosen, id: found.id, session_id: chosen.session_id ?? found.session_id };
}
