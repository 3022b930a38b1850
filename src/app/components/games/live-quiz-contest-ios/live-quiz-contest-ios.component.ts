/*
 * Shows the quiz on an iPhone and lets the member open the prizes, post a comment and leave. The
 * state of the show lives in `live`, and the methods here read its signals at the moment of the
 * tap. Prizes are loaded for the show whose ID is put into a signal, while a comment goes to the
 * back end first and only then to the show. As the show can change while a request is on its way,
 * the comment remembers the session it was written in.
 */
import { Component, inject, input, signal } from '@angular/core';
import { Router } from '@angular/router';

import { MessageFieldComponent } from '../../../common-components/message-field.component';
import { accepted } from '../../../helpers/accepted';
import { IconDirective } from '../../../helpers/icon.directive';
import { LONGEST_LINE } from '../../../helpers/live/readable';
import { someViews } from '../../../helpers/posts/some-views';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedList } from '../../../services/lists/loaded-list';
import { liveComment } from '../../../services/live/live-comment';
import { Sheets } from '../../../services/sheets';
import { writing } from '../../../services/writings';
import { NextShowComponent } from '../show/next-show.component';
import { QuizQuestionComponent } from '../show/quiz-question.component';
import { ShowChatComponent } from '../show/show-chat.component';
import { showOwnPrizes } from '../show/show-prizes.component';
import { ShowResultComponent } from '../show/show-result.component';
import { iosQuiz } from '../show/show-rules';
import { ShowStageComponent } from '../show/show-stage.component';
import { ShowWaitComponent } from '../show/show-wait.component';
import { DocumentShow } from './document-show';

/** The quiz for members with an iPhone. */
@Component({
  selector: 'app-live-quiz-contest-ios',
  imports: [
    IconDirective,
    MessageFieldComponent,
    NextShowComponent,
    QuizQuestionComponent,
    ShowChatComponent,
    ShowResultComponent,
    ShowStageComponent,
    ShowWaitComponent,
  ],
  templateUrl: './live-quiz-contest-ios.component.html',
  styleUrl: './live-quiz-contest-ios.component.scss',
})
export class LiveQuizContestIOSComponent {
  readonly liveSessionID = input<string>();
  readonly actual_recording_file_url = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);
  private readonly sheets = inject(Sheets);

  /**
   * Gets the component itself and not the values of its inputs: Angular sets those after the
   * fields are initialized, so reading them here would give undefined.
   */
  protected readonly live = new DocumentShow(this, iosQuiz);
  protected readonly views = someViews();
  protected readonly longest = LONGEST_LINE;
  /**
   * The name is built from the session ID whenever the function is called, so it follows the show
   * that is on.
   */
  protected readonly comment = writing(() => `show ${this.live.sessionID()}`);

  /** The show whose prizes are loaded; undefined until the member first opens them. */
  private readonly showOfPrizes = signal<number | undefined>(undefined);
  private readonly prizes = loadedList(this.showOfPrizes, (showID) =>
    this.api.GetShowWinners(showID, this.authentication.accountID),
  );

  protected openPrizeSheet(): void {
    const id = this.live.show.id();
    // Setting a signal to the value it already has tells nobody, so a second opening must ask for
    // fresh prizes itself. With show 7, the first opening finds undefined and sets 7; the next
    // finds 7 and reloads. The comparison has to come before `set`, or it would hold every time.
    if (this.showOfPrizes() === id) this.prizes.reload();
    this.showOfPrizes.set(id);
    void showOwnPrizes(this.sheets, this.prizes);
  }

  protected postComment(): void {
    // Kept from before the request, to be compared with the session that is on once the line is
    // stored.
    const live_session_id = this.live.sessionID();
    if (!this.comment().text().trim()) return;
    this.comment().send(async (text) => {
      const line = liveComment(this.authentication, text);
      const { username: commentedByUser, question, answer, comment, user_id, userPicture } = line;
      await accepted(
        this.api.InsertUpdateLiveSessionComments({
          question,
          answer,
          comment,
          commentedByUser,
          user_id,
          userPicture,
          live_session_id,
        }),
      );
      // The show hears of the line only when it is stored, since a refused line is sent again. The show may have ended meanwhile.
      if (this.live.sessionID() === live_session_id) this.live.comment(line);
    });
  }

  protected leaveSessionManual(): void {
    // The goodbye comes before the navigation, and is left out when there is no session to leave.
    if (this.live.sessionID()) this.live.sayGoodbye();
    void this.router.navigate(['/home_member']);
  }
}
