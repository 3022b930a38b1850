import { computed, inject, signal } from '@angular/core';

import { accepted } from '../../../helpers/accepted';
import { clock } from '../../../helpers/pages/clock';
import { OptionKey, QuestionModel, QuestionnaireOptionsModel, SelectedAnswer } from '../../../models/game-show.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { NotificationService } from '../../../services/notification.service';
import { Offline } from '../../../services/rest-client';
import { confirm } from '../../modals/confirmdialogs.component';
import { ShowRules } from './show-rules';

/** The look of an option. */
type Mark =
  | 'quiz-field-box'
  | 'quiz-field-box-select'
  | 'quiz-field-box-correct'
  | 'quiz-field-box-wrong'
  | 'quiz-field-box-gray';

/** The question that the host asks, and the member's answer. Nothing here tells who has won: the host does. */
export class QuizQuestion {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly now = clock();

  private readonly current = signal<QuestionModel | undefined>(undefined);
  readonly asked = this.current.asReadonly();
  readonly isAnswered = signal(false);
  /** The keys of the options that the member has picked last and that the host has announced. */
  private readonly picked = signal<OptionKey | undefined>(undefined);
  private readonly announced = signal<OptionKey | undefined>(undefined);

  private readonly askedAt = signal<number | undefined>(undefined);
  /** For how long the question has been open. It has no limit. */
  readonly time = computed(() => {
    const seconds = Math.floor((this.now() - (this.askedAt() ?? Infinity)) / 1000);
    return seconds > 0 ? this.rules.time(seconds) : '';
  });

  constructor(
    private readonly rules: ShowRules,
    private readonly showID: () => number,
    /** Is told the question once the back end has saved the member's answer to it. */
    private readonly onSaved: (questionID: number) => void,
  ) {}

  /** The time of a question that was never closed goes on until `catchUp` knows better. */
  ask(question: QuestionModel): void {
    // The marks of the last question may still show, but its time is over.
    if (this.announced() !== undefined) this.askedAt.set(undefined);
    this.current.set(question);
    this.isAnswered.set(false);
    this.picked.set(undefined);
    this.announced.set(undefined);
    this.askedAt.update((moment) => moment ?? Date.now());
  }

  close(): void {
    this.current.set(undefined);
    this.isAnswered.set(false);
    this.askedAt.set(undefined);
  }

  /** Marks the options. It is too late for an answer. */
  announce(option: OptionKey | undefined): void {
    this.announced.set(option ?? '');
  }

  /** Its answer is announced. The marks still show, and go by themselves. */
  isOver(): boolean {
    return this.announced() !== undefined;
  }

  /** Its answer is not announced yet, and can be this one. Several members may win with the same question. */
  waitsFor(option: OptionKey | undefined): boolean {
    return this.announced() === undefined && this.has(option);
  }

  private has(option: OptionKey | undefined): boolean {
    return !!this.asked()?.options?.some((known) => String(known.option) === String(option));
  }

  isOpen(): boolean {
    return !!this.asked() && !this.isAnswered() && this.announced() === undefined;
  }

  /** The member has answered with this option. */
  isOwn({ option }: QuestionnaireOptionsModel): boolean {
    return this.isAnswered() && String(option) === String(this.picked());
  }

  markOf({ option }: QuestionnaireOptionsModel): Mark {
    const isPicked = String(option) === String(this.picked());
    const announced = this.announced();
    if (announced === undefined) return isPicked && this.isAnswered() ? 'quiz-field-box-select' : 'quiz-field-box';
    if (String(option) === String(announced)) return 'quiz-field-box-correct';
    return isPicked ? 'quiz-field-box-wrong' : 'quiz-field-box-gray';
  }

  async select(option: QuestionnaireOptionsModel): Promise<void> {
    const question = this.asked();
    if (!question || !this.isOpen()) return;
    this.picked.set(option.option);
    // The host may go on meanwhile: the answer is not meant for the next question.
    const isInTime = () =>
      this.asked()?.show_question_id === question.show_question_id && this.announced() === undefined;
    if (!(await confirm(this.dialogs, this.rules.confirmation, isInTime)) || !isInTime()) return;
    if (this.isAnswered()) {
      this.notifications.showSuccess('You already submitted the answer of this question');
    } else {
      this.picked.set(option.option);
      this.isAnswered.set(true);
      await this.save(question, option);
    }
  }

  /** Learns since when the question is open, and what the member has answered before a break. */
  catchUp(): void {
    this.api.GetSelectedAnswers(this.showID(), this.authentication.accountID).subscribe({
      next: ({ status, data }) => {
        if (status === 'success') this.restore(data[0]);
      },
      error: () => undefined,
    });
  }

  private restore(answer: SelectedAnswer | undefined): void {
    if (!answer || answer.show_question_id !== this.asked()?.show_question_id) return;
    const { selected_option, pin_time } = answer;
    if (selected_option && this.has(selected_option)) {
      this.picked.set(selected_option);
      this.isAnswered.set(true);
    }
    if (pin_time) this.askedAt.set(Math.min(Date.parse(pin_time), Date.now()));
  }

  /**
   * Without a yes of the back end, the member reads that the answer may not count. It can't be given again. Nothing waits
   * for it: the host may ask the next question while it is on its way, and that answer has to be sent as well.
   */
  private async save({ show_question_id }: QuestionModel, { is_correct, option }: QuestionnaireOptionsModel) {
    const { accountID } = this.authentication;
    try {
      await accepted(
        this.api.InsertShowQuestionnaireAnswers(this.showID(), show_question_id, accountID, is_correct, option),
      );
      this.onSaved(show_question_id);
      this.notifications.showSuccess('Your answer has been submitted');
    } catch (failure) {
      // Nothing has left the phone: as long as the question is open, it can still be answered.
      if (failure instanceof Offline && this.asked()?.show_question_id === show_question_id) this.isAnswered.set(false);
      this.notifications.showFailure(failure);
    }
  }
}
