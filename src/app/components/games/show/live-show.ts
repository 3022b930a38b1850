import { computed, signal } from '@angular/core';
import { Subject, timer } from 'rxjs';

import { keepTrying } from '../../../helpers/keep-trying';
import { htmlIn } from '../../../helpers/live/readable';
import { reportedTime } from '../../../helpers/times';
import { ActiveShow, PinCheck, PinnedMessage, QuestionModel, ShowWinnerModel } from '../../../models/game-show.model';
import { LiveRoomSocket } from '../../../services/live/live-room-socket';
import { Sound } from './show-sounds.component';
import { ShowRecording, WatchedShow } from './watched-show';

/** Milliseconds from the start of the playback until the room is joined. */
const JOIN_AFTER = 2000;
/** Milliseconds from the end of a show until its room is left. */
const LEAVE_AFTER = 1000;
/** Milliseconds for which the right answer stays in sight. */
const SHOW_MARKS = 3000;

/** A show whose news come through its room. */
export class LiveShow extends WatchedShow {
  readonly room = new LiveRoomSocket({
    lists: ['chat', 'join', 'announcement'],
    moderated: true,
    onSaid: {
      PinQuestion: ({ data }) => this.hearQuestion(data as QuestionModel),
      UnPinQuestion: () => this.show.question.close(),
      announcement: ({ data }) => this.hearWinner(data as ShowWinnerModel),
      sessionend: () => this.end(),
      sticky_msg: ({ data }) => this.pinnedMessage.set(read(data as PinnedMessage)),
      check_pin_item: ({ data }) => this.check(data as PinCheck),
    },
    onRemembered: () => this.isReady.set(true),
    // The host may have asked another question meanwhile.
    onReturn: () => {
      if (!this.isRecorded()) this.findQuestion();
    },
  });
  readonly sounds = new Subject<Sound>();

  /** The recording. */
  readonly film = signal('');
  readonly title = signal('');
  private readonly savedViewers = signal<number | undefined>(undefined);
  readonly viewers = computed(() => (this.isRecorded() ? this.savedViewers() : this.room.watchers()));

  /** The room's history is there, and the chat can show. */
  readonly isReady = signal(false);
  /** HTML from outside: only a binding that cleans it may show it. */
  readonly pinnedMessage = signal('');

  /** The stream is being looked for: time for the rest. */
  join(): void {
    const joining = timer(JOIN_AFTER).subscribe(() => {
      this.room.join(this.streamID());
      this.findQuestion();
    });
    this.stay.add(joining);
  }

  protected override enter({ title }: ActiveShow): void {
    this.title.set(title);
    // Until the room of this show is joined, the chat still has the lines of the last one.
    this.isReady.set(false);
  }

  protected override replay({ streamID, episode }: ShowRecording, isNew: boolean): void {
    if (isNew) {
      this.film.set(episode?.actual_recording_file_url ?? '');
      this.savedViewers.set(undefined);
      this.pinnedMessage.set('');
    }
    if (episode) this.room.join(streamID);
    else this.findFilm(streamID);
    const search = this.lookUp(streamID).subscribe(({ subscriber_count }) => {
      this.savedViewers.set(subscriber_count);
      if (!episode) this.room.join(streamID);
    });
    this.stay.add(search);
  }

  protected override tellOfAnswer(questionID: number): void {
    this.room.voice.say('GetAnswer', questionID);
  }

  /** Only those who come by a link are counted as viewers of a recording. */
  private findFilm(streamID: string): void {
    const start = Date.now();
    const { stay } = this;
    const search = this.api
      .GetLiveSessionByID(streamID)
      .pipe(keepTrying())
      .subscribe(({ status, data }) => {
        const [session] = status === 'success' ? data : [];
        if (!session) return;
        this.film.set(session.playbackUrl ?? '');
        stay.add(() => this.report(session.id, (Date.now() - start) / 1000));
      });
    stay.add(search);
  }

  private report(id: number, seconds: number): void {
    const watched = { is_live: false, post_type_id: 9, id, view_time: reportedTime(seconds) } as const;
    this.api
      .UpdateSubscriberCount({ user_id: this.authentication.accountID, ...watched })
      .subscribe({ error: () => undefined });
  }

  /** The question that the host has asked while the member was not there. */
  private findQuestion(): void {
    const { question } = this.show;
    const known = question.asked();
    const isOver = question.isOver();
    const search = this.api.GetPinQueDetailByShowID(this.show.id()).subscribe({
      next: ({ status, data }) => {
        const current = question.asked();
        // If the host has done something meanwhile, that is newer than this answer. When just the marks of the last question have
        // gone, the host has done nothing.
        if (status !== 'success' || (current !== known && !(isOver && !current))) return;
        const [open] = data;
        if (!open) question.close();
        else if (open.show_question_id !== known?.show_question_id) this.ask(open);
      },
      error: () => undefined,
    });
    this.stay.add(search);
  }

  private ask(question: QuestionModel): void {
    this.show.question.ask(question);
    this.show.question.catchUp();
  }

  private hearQuestion(question: QuestionModel): void {
    this.show.hideResult();
    this.sounds.next('question');
    this.ask(question);
  }

  private hearWinner(winner: ShowWinnerModel): void {
    const { question } = this.show;
    // Who came after the question has nothing to win or to lose.
    if (question.waitsFor(winner.selected_option)) this.sounds.next(this.show.hasWon(winner) ? 'won' : 'lost');
    this.show.announce(winner);
    const marked = question.asked();
    const closing = timer(SHOW_MARKS).subscribe(() => {
      if (question.asked() === marked) question.close();
    });
    this.stay.add(closing);
  }

  private check(state: PinCheck): void {
    const { question } = this.show;
    if (!state.show_ques) question.close();
    else if (!question.asked()) this.findQuestion();
    if (!this.pinnedMessage()) this.pinnedMessage.set(read(state));
  }

  protected override end(): void {
    super.end();
    this.pinnedMessage.set('');
    // Not the room of an episode that the member has begun to watch meanwhile.
    this.stay.add(timer(LEAVE_AFTER).subscribe(() => this.room.leave()));
  }
}

function read({ pinned_msg, html_pinned }: PinnedMessage): string {
  // What it links to must not take the place of the app.
  return pinned_msg ? htmlIn(html_pinned).replace(/<a(?=[\s/])/gi, '<a target="_blank"') : '';
}
