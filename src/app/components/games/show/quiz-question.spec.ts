/*
 * Tests how `QuizQuestion` guards and marks an answer when the dialog, the host and the back end
 * act in different orders. `openQuestion` builds a question with a faked back end and a dialog
 * that stays open until the test answers it. Each test then drives it through `tap`, `ask`,
 * `announce` or `earlier`, and checks the requests sent and the look of the three options.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NEVER, Observable, of, Subject } from 'rxjs';

import { QuestionModel, SelectedAnswer } from '../../../models/game-show.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { NotificationService } from '../../../services/notification.service';
import { QuizQuestion } from './quiz-question';
import { contest } from './show-rules';

const options = ['A', 'B', 'C'].map((option) => ({ option, text: option, is_correct: option === 'A' }));

const question = (show_question_id: number): QuestionModel => ({
  show_question_id,
  question: 'Which one?',
  options,
  show_prize: [],
});

/**
 * `QuizQuestion` calls `inject` in its fields, so it has to be created inside an injection
 * context, which the construction of a component provides.
 */
@Component({ template: '' })
class PageComponent {
  readonly saved: number[] = [];
  readonly question = new QuizQuestion(contest, signal(7), (id) => this.saved.push(id));
}

function openQuestion(reply: Observable<unknown> = of({ status: 'success' })) {
  const sent: unknown[][] = [];
  // Emits only when a test says so, and does not replay: `catchUp` must have subscribed before an
  // answer is pushed.
  const earlier = new Subject<Partial<Reply<SelectedAnswer[]>>>();
  // Replaced by the resolver of the latest dialog. If a tap opens none, calling it settles an old
  // promise again, which has no effect.
  let say: (answer: boolean) => void = () => undefined;
  TestBed.configureTestingModule({
    providers: [
      {
        provide: ApiService,
        useValue: {
          GetSelectedAnswers: () => earlier,
          InsertShowQuestionnaireAnswers: (...answer: unknown[]) => {
            sent.push(answer);
            return reply;
          },
        },
      },
      { provide: AuthenticationService, useValue: { accountID: 1001 } },
      { provide: Dialogs, useValue: { open: () => new Promise((resolve) => (say = resolve)) } },
      { provide: NotificationService, useValue: { showSuccess: vi.fn() } },
    ],
  });
  const page = TestBed.createComponent(PageComponent).componentInstance;
  page.question.ask(question(1));
  /** Taps an option, and answers whether to submit it once the host has done something. */
  const tap = async (at: number, value: boolean, meanwhile: () => unknown = () => undefined) => {
    const option = options[at];
    if (!option) return;
    // Not awaited yet, because `select` waits for the dialog that is answered below. What the host
    // does in `meanwhile` thus falls between the tap and the answer.
    const tapped = page.question.select(option);
    meanwhile();
    say(value);
    await tapped;
  };
  const { question: current, saved } = page;
  return {
    question: current,
    saved,
    sent,
    earlier,
    tap,
    marks: () => options.map((option) => page.question.markOf(option)),
  };
}

/**
 * An empty name is filtered out and leaves the plain look: '' gives 'quiz-field-box', 'wrong'
 * gives 'quiz-field-box-wrong'.
 */
const looks = (...names: string[]) => names.map((name) => ['quiz-field-box', name].filter(Boolean).join('-'));

it('sends a confirmed answer once, and marks it against the announced one', async () => {
  const { question, saved, sent, tap, marks } = openQuestion();
  await tap(1, true);
  // The question is answered by now, so this tap returns before any dialog and B remains the only
  // answer sent.
  await tap(2, true);
  expect(sent).toEqual([[7, 1, 1001, false, 'B']]);
  expect(saved).toEqual([1]);
  expect(marks()).toEqual(looks('', 'select', ''));
  question.announce('A');
  expect(marks()).toEqual(looks('correct', 'wrong', 'gray'));
});

it('sends an answer while the one before is still on its way', async () => {
  const { question: current, sent, tap } = openQuestion(NEVER);
  // The reply never comes, so this promise never settles and awaiting it would hang the test.
  void tap(1, true);
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  current.ask(question(2));
  void tap(2, true);
  await vi.waitFor(() => expect(sent[1]).toEqual([7, 2, 1001, false, 'C']));
});

it('stores nothing for a question that is gone, and the next one knows nothing of it', async () => {
  const { question: current, sent, tap, marks } = openQuestion();
  // The yes comes when question 2 has taken the place of question 1, so nothing is sent. In the
  // next tap the question stays, but its answer is announced before the yes.
  await tap(1, true, () => current.ask(question(2)));
  await tap(1, true, () => current.announce('A'));
  current.ask(question(3));
  current.announce('A');
  // B was picked twice but is gray, not wrong: asking question 3 has cleared the pick.
  expect(marks()).toEqual(looks('correct', 'gray', 'gray'));
  expect(sent).toEqual([]);
});

it('restores an answer to this question only', () => {
  const { question, earlier, marks } = openQuestion();
  const answered = (show_question_id: number) =>
    earlier.next({ status: 'success', data: [{ show_question_id, selected_option: 'C' }] });
  question.catchUp();
  // An answer to question 2 is ignored while question 1 is asked, so the member can still answer.
  answered(2);
  expect(question.isOpen()).toBe(true);
  answered(1);
  expect(question.isOpen()).toBe(false);
  expect(marks()).toEqual(looks('', '', 'select'));
});
