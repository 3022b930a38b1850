/*
 * Shows the survey of the member's region and sends the answers together. Each choice goes into
 * `surveyModels`, which holds at most one answer for a question; submitting compares its length
 * with the number of loaded questions. After an accepted reply the dialog closes with true, which
 * `answerSurvey` passes on to its caller as a boolean.
 */
import { Component, inject } from '@angular/core';

import { ListStateComponent } from '../../../common-components/list-state.component';
import { SubmitButtonComponent } from '../../../common-components/submit-button.component';
import { accepted, unlessRefused } from '../../../helpers/accepted';
import { RewardSurveryResult, SurveyOption } from '../../../models/survey.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { loadedList } from '../../../services/lists/loaded-list';
import { NotificationService } from '../../../services/notification.service';
import { oneAtATime } from '../../../services/one-at-a-time';
import { injectOverlay } from '../../../services/overlays';
import { DialogHeaderComponent } from '../dialog-header.component';

/** The reward that the survey belongs to, whichever has led to it. */
const SURVEY_REWARD = 10;

/** Questions to the members of a region. */
@Component({
  selector: 'app-survey-questions-modal',
  imports: [DialogHeaderComponent, ListStateComponent, SubmitButtonComponent],
  templateUrl: './survey-questions-modal.component.html',
  styles: `
    // Below the header, as tall as the dialog can be: the questions must not make it jump.
    app-list-state {
      display: block;
      min-height: calc(0.92 * var(--screen) - 2 * var(--space-5) - var(--target) - var(--space-3));
    }

    fieldset {
      min-width: 0;
      margin: 0;
      padding: 0;
      border: 0;
    }

    legend {
      margin-bottom: var(--space-2);
      padding: 0;
      font-weight: 600;
    }
  `,
})
export class SurveyQuestionsModalComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  /**
   * The only result is true. Closing the dialog in another way gives undefined, which
   * `answerSurvey` turns into false.
   */
  protected readonly dialog = injectOverlay<true>();
  protected readonly sending = oneAtATime();
  /**
   * The region is the key of the list. Its rows also serve as the count of answers that
   * `saveSurveyQuestion` asks for.
   */
  protected readonly questions = loadedList(
    () => this.authentication.regionID,
    (id) => this.api.GetSurveyQuestions(id).pipe(unlessRefused()),
  );
  /** One for each answered question, the latest last. */
  private surveyModels: RewardSurveryResult[] = [];

  protected selectServeyResult({ question_id, option }: SurveyOption): void {
    const { accountID: user_id, memberID: member_id, regionID: region_id } = this.authentication;
    // A changed answer replaces the earlier one and moves to the end: after answers to questions 3
    // and 5, a new choice for 3 leaves 5, 3. Without the filter the list would hold three entries
    // for two questions, and the count in `saveSurveyQuestion` would be wrong.
    this.surveyModels = [
      ...this.surveyModels.filter((answer) => answer.question_id !== question_id),
      { question_id, selected_option: option, user_id, region_id, reward_id: SURVEY_REWARD, member_id },
    ];
  }

  protected saveSurveyQuestion(): void {
    // Comparing lengths is enough because there is one entry for each answered question. With four
    // questions and three answers the member gets the warning, and nothing is sent.
    if (this.surveyModels.length !== this.questions.rows().length) {
      return this.notifications.showWarning('Please answer all servey questions to complete this step.');
    }
    void this.sending.run(async () => {
      // Kept as a promise and not awaited yet, so that one request serves both the closing and the
      // message below.
      const answers = accepted(this.api.InsertRewardSurveyResult(this.surveyModels));
      // The reply is turned into the true that the opener waits for. A refused request rejects
      // instead, so it never counts as an answered survey.
      await this.dialog.closeWith(answers.then(() => true));
      this.notifications.showWarning((await answers).message);
    });
  }
}

/** Answers whether the member has answered the survey. It stays open whatever becomes of the page below. */
export async function answerSurvey(dialogs: Dialogs): Promise<boolean> {
  // Undefined when the member has left without sending the answers.
  const isAnswered: true | undefined = await dialogs.open(
    SurveyQuestionsModalComponent,
    {},
    { label: 'Survey', static: true },
  );
  return !!isAnswered;
}
