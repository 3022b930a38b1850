import { clockTime, plainTime } from '../../../helpers/times';
import { Question } from '../../modals/confirmdialogs.component';

/** What the screens of the quiz differ in. */
export interface ShowRules {
  readonly look: 'contest' | 'game-show' | 'ios';
  /** Milliseconds for which a result shows. Without it, it stays until something closes it. */
  readonly resultTime?: number;
  readonly time: (seconds: number) => string;
  /** Asked before an answer is sent. */
  readonly confirmation: Question;
}

const confirmation: Question = { title: 'Confirm!', message: 'Do you want to submit this answer ?' };

export const contest: ShowRules = { look: 'contest', resultTime: 60_000, time: clockTime, confirmation };

export const gameShow: ShowRules = { look: 'game-show', time: clockTime, confirmation };

export const iosQuiz: ShowRules = {
  look: 'ios',
  resultTime: 60_000,
  time: plainTime,
  confirmation: { message: 'Are you sure to submit this answer?' },
};
