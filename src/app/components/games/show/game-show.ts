import { computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map, of, startWith, Subject, switchMap, timer } from 'rxjs';

import { ShowWinnerModel } from '../../../models/game-show.model';
import { AuthenticationService } from '../../../services/authentication.service';
import { NextShow } from './next-show';
import { QuizQuestion } from './quiz-question';
import { ShowRules } from './show-rules';

/** A quiz show as a screen shows it, however its news arrive. */
export class GameShow {
  private readonly authentication = inject(AuthenticationService);

  /** 0 between two shows. */
  readonly id = signal(0);
  /** The app still finds out what is on. */
  readonly isLoading = signal(true);
  /** Nothing is on: the member learns what comes next. */
  readonly isWaiting = computed(() => !this.isLoading() && !this.id());
  /** The show has ended in front of the member. */
  readonly hasEnded = signal(false);
  readonly question: QuizQuestion;
  readonly next = new NextShow(this.isWaiting);

  private readonly results = new Subject<ShowWinnerModel | undefined>();
  /** The winner of the last question, while the panel shows. */
  readonly winner = toSignal(
    this.results.pipe(
      switchMap((winner) => {
        const { resultTime } = this.rules;
        if (!winner || !resultTime) return of(winner);
        return timer(resultTime).pipe(
          map(() => undefined),
          startWith(winner),
        );
      }),
    ),
  );

  constructor(
    readonly rules: ShowRules,
    onAnswer: (questionID: number) => void,
  ) {
    this.question = new QuizQuestion(rules, this.id, onAnswer);
  }

  hasWon({ user_id }: ShowWinnerModel): boolean {
    return user_id === this.authentication.accountID;
  }

  announce(winner: ShowWinnerModel): void {
    this.question.announce(winner.selected_option);
    this.results.next(winner);
  }

  hideResult(): void {
    this.results.next(undefined);
  }

  wait(): void {
    this.id.set(0);
    this.isLoading.set(false);
  }

  end(): void {
    this.hasEnded.set(true);
    this.question.close();
    this.hideResult();
    this.wait();
  }
}
