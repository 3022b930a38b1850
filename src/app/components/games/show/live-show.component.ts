/*
 * Draws a quiz show from the `LiveShow` it is given and passes on what the member does. The rules
 * of that show decide the look, which in turn picks the film behind the show and the kind of prize
 * sheet. Winners come from the back end for the show ID held in a signal, whereas chat lines go
 * out through the show's room and are not added to the chat here. Nothing of the show itself is
 * kept in this component, apart from the text being written and the ID of the show whose winners
 * were opened.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonSpinner } from '@ionic/angular';
import { map } from 'rxjs';

import { environment } from '../../../../environments/environment';
import { MessageFieldComponent } from '../../../common-components/message-field.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { publicLink } from '../../../helpers/links/public-link';
import { LONGEST_LINE } from '../../../helpers/live/readable';
import { ShowPrizeWinner } from '../../../models/game-show.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { loadedList } from '../../../services/lists/loaded-list';
import { liveComment } from '../../../services/live/live-comment';
import { Sheets } from '../../../services/sheets';
import { share } from '../../modals/share/share-modal.component';
import { LiveShow } from './live-show';
import { NextShowComponent } from './next-show.component';
import { QuizQuestionComponent } from './quiz-question.component';
import { ShowChatComponent } from './show-chat.component';
import { showWinners } from './show-prizes.component';
import { ShowResultComponent } from './show-result.component';
import { ShowSoundsComponent } from './show-sounds.component';
import { ShowStageComponent } from './show-stage.component';
import { ShowWaitComponent } from './show-wait.component';

/** A quiz show over the whole screen, and what stands there while none is on. */
@Component({
  selector: 'app-live-show',
  imports: [
    IconDirective,
    IonSpinner,
    MessageFieldComponent,
    NextShowComponent,
    QuizQuestionComponent,
    ShowChatComponent,
    ShowResultComponent,
    ShowSoundsComponent,
    ShowStageComponent,
    ShowWaitComponent,
  ],
  templateUrl: './live-show.component.html',
  styleUrl: './live-show.component.scss',
  host: { '[class]': 'look()' },
})
export class LiveShowComponent {
  /**
   * A required input throws when it is read before Angular has set it, so the fields below read it
   * only inside `computed` or in methods.
   */
  readonly live = input.required<LiveShow>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly router = inject(Router);
  private readonly sheets = inject(Sheets);

  protected readonly look = computed(() => this.live().show.rules.look);
  /** What plays without a stream. The game show never shows a recording. */
  protected readonly film = computed(() => {
    // Tested first, so this look gets its own film even if the show says that it is recorded.
    if (this.look() === 'game-show') return environment.gameShowFilm;
    // The film of a recording is an empty string until its address is found, for example when the
    // member comes by a link and the session is still being looked up.
    return this.live().isRecorded() ? this.live().film() : environment.quizWaitingFilm;
  });
  protected readonly longest = LONGEST_LINE;
  protected readonly comment = signal('');

  /** The show whose winners are loaded; undefined until the member first opens them. */
  private readonly showOfWinners = signal<number | undefined>(undefined);
  /**
   * The rows arrive wrapped in an outer list: data of [[a, b]] becomes [a, b]. Both null and an
   * empty outer list become null.
   */
  private readonly winners = loadedList(this.showOfWinners, (show_id) =>
    this.api
      .GetAllShowWinners({ show_id })
      .pipe(map((reply) => ({ ...reply, data: (reply.data as [ShowPrizeWinner[]] | null)?.[0] ?? null }))),
  );

  protected openPrizeSheet(): void {
    const id = this.live().show.id();
    // An unchanged ID would not trigger a new load, so opening the winners of the same show again
    // reloads them explicitly. This must be checked before the signal is set.
    if (this.showOfWinners() === id) this.winners.reload();
    this.showOfWinners.set(id);
    void showWinners(this.sheets, this.winners, this.look() === 'contest');
  }

  protected shareQuiz(): void {
    // These are signals taken out uncalled; each is read below, at the time of sharing.
    const { sessionID, title, film, isRecorded } = this.live();
    // Read once, so that the shared content and the link to a recording name the same session. A
    // show that isn't recorded is shared by a link without session or film.
    const liveSessionID = sessionID();
    void share(this.dialogs, {
      contentType: 'live-quiz-contest',
      contentID: liveSessionID,
      title: title(),
      desc: 'Lumavo Media',
      url: publicLink.quiz(isRecorded() ? { liveSessionID, actual_recording_file_url: film() } : undefined),
    });
  }

  /** The room shows it when the server relays it. Without a connection the text stays. */
  protected sendMessage(): void {
    // Trimming serves only the test for an empty line: the text goes out with its spaces as typed.
    const text = this.comment();
    if (!text.trim()) return;
    if (this.live().room.voice.say('chat', liveComment(this.authentication, text))) this.comment.set('');
  }

  protected leave(): void {
    void this.router.navigate(['/home_member']);
  }
}
