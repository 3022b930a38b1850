import { computed, inject, linkedSignal, Signal, signal } from '@angular/core';
import { catchError, defer, EMPTY, mergeMap, Observable, repeat, Subscription, tap } from 'rxjs';

import { unlessRefused } from '../../../helpers/accepted';
import { keepTrying } from '../../../helpers/keep-trying';
import { lessOften } from '../../../helpers/less-often';
import { onVisit } from '../../../helpers/pages/on-visit';
import { whileVisited } from '../../../helpers/pages/while-visited';
import { ActiveShow, EndedShow, ShowOfSession } from '../../../models/game-show.model';
import { ApiService } from '../../../services/api.service';
import { afterAWhile } from '../../../services/app-returns';
import { AuthenticationService } from '../../../services/authentication.service';
import { EndedSessions } from '../../../services/live/ended-sessions';
import { whenOnline } from '../../../services/when-online';
import { GameShow } from './game-show';
import { ShowRules } from './show-rules';

/** Milliseconds after which a show that is due is first looked for again. */
const LOOK_AGAIN = 5000;

/** What the address of a screen tells. A recorded show has both. */
interface ShowLink {
  /** The stream id. */
  readonly liveSessionID: Signal<string | undefined>;
  readonly actual_recording_file_url: Signal<string | undefined>;
}

export interface ShowRecording {
  readonly streamID: string;
  /** Chosen by the member between two shows. What a link names has to be looked up. */
  readonly episode?: EndedShow;
}

/** What a screen watches: the show on air, a recorded one that its link names, or an earlier episode. */
export abstract class WatchedShow {
  protected readonly api = inject(ApiService);
  protected readonly authentication = inject(AuthenticationService);
  private readonly ended = inject(EndedSessions);

  readonly show: GameShow;
  /** Null while the show on air plays. */
  private readonly recording = linkedSignal((): ShowRecording | null => {
    const streamID = this.link.liveSessionID();
    return streamID && this.link.actual_recording_file_url() ? { streamID } : null;
  });
  private current?: ShowRecording | null;
  readonly isRecorded = computed(() => !!this.recording());
  /** The stream on air; empty without one. */
  readonly streamID = signal('');
  readonly sessionID = computed(() => this.recording()?.streamID ?? this.streamID());
  /** The search for a show has failed. */
  readonly failed = signal(false);

  /** Ends with the visit, and when the member watches something else. */
  protected stay = new Subscription();

  constructor(
    private readonly link: ShowLink,
    rules: ShowRules,
  ) {
    this.show = new GameShow(rules, (questionID) => this.tellOfAnswer(questionID));
    whileVisited(this.recording, (recording, stay) => {
      this.stay = stay;
      stay.add(() => {
        this.streamID.set('');
        this.show.question.close();
      });
      if (recording) this.startReplay(recording);
      else this.findShow();
      this.current = recording;
    });
    onVisit((visit) => visit.add(() => this.leaveEpisode()));
    whenOnline(() => this.failed() && this.findShow());
    // Who waits for the next show is there when it begins, also when the host is late or the phone was locked.
    whileVisited(
      () => this.show.next.isDue() || undefined,
      (_, stay) => {
        const looking = this.search().pipe(repeat({ delay: lessOften(LOOK_AGAIN) }));
        stay.add(looking.subscribe());
      },
    );
    afterAWhile(() => this.show.isWaiting() && this.findShow());
  }

  findShow(): void {
    this.stay.add(this.search().subscribe());
  }

  play(episode: EndedShow): void {
    this.recording.set({ streamID: episode.stream_id, episode });
  }

  protected end(): void {
    this.ended.add(this.streamID());
    this.streamID.set('');
    this.show.end();
  }

  /** Hears of a show on air. */
  protected abstract enter(show: ActiveShow): void;
  /** Hears of a recorded show; on a second visit it is known. */
  protected abstract replay(recording: ShowRecording, isNew: boolean): void;
  protected abstract tellOfAnswer(questionID: number): void;

  /** Completes without a value when no show belongs to the stream. A link that names none leads to what is on now. */
  protected lookUp(streamID: string): Observable<ShowOfSession> {
    return this.api.GetShowIDBySessionID(streamID).pipe(
      keepTrying(),
      unlessRefused(),
      mergeMap(({ data }) => data.slice(0, 1)),
      tap(({ show_id }) => {
        this.show.id.set(show_id);
        this.show.isLoading.set(false);
      }),
      catchError(() => EMPTY),
      tap({ complete: () => this.show.id() || this.recording.set(null) }),
    );
  }

  private search(): Observable<unknown> {
    return defer(() => {
      this.failed.set(false);
      return this.api.GetActiveGameShow();
    }).pipe(
      tap(({ status, data }) => {
        // One that has just ended stays active for a while.
        const show = status === 'success' && data.find(({ session_id }) => !this.ended.has(session_id));
        if (show) this.start(show);
        else if (status !== 'success' || data.length) this.show.wait();
      }),
      catchError(() => {
        this.failed.set(true);
        // The show of an earlier visit may be over: the member can only try again.
        if (this.show.id()) this.show.isLoading.set(true);
        return EMPTY;
      }),
    );
  }

  private start(show: ActiveShow): void {
    const { show_id, session_id } = show;
    this.show.id.set(show_id);
    this.show.isLoading.set(false);
    this.streamID.set(session_id);
    this.api.InsertShowParticipants(show_id, this.authentication.accountID).subscribe({ error: () => undefined });
    this.enter(show);
  }

  /** Who comes again wants to see what is on now: an episode ends with the visit. */
  private leaveEpisode(): void {
    if (!this.recording()?.episode) return;
    this.recording.set(null);
    this.show.id.set(0);
    this.show.isLoading.set(true);
  }

  private startReplay(recording: ShowRecording): void {
    const isNew = recording !== this.current;
    if (isNew) {
      this.failed.set(false);
      this.show.id.set(recording.episode?.id ?? 0);
      // What a link names has to be looked up first.
      this.show.isLoading.set(!recording.episode);
    }
    this.show.hideResult();
    this.replay(recording, isNew);
  }
}
