import { Service } from '@angular/core';
import { firstValueFrom, map, MonoTypeOperatorFunction, Observable, Subject, timer } from 'rxjs';

/** The time for which one member is signed in. All that was begun in it ends with it: somebody else may use the phone next. */
@Service()
export class MemberSession {
  /** Just before nobody, or the next member, is there. What is kept in memory for a member goes now. */
  readonly ended = new Subject<void>();

  /** Counts the sessions. */
  private current = 0;

  constructor() {
    this.ended.subscribe(() => this.current++);
  }

  /**
   * For requests, which belong to the session in which this is called, also when they are sent again later. Once that is over,
   * there is no answer and no failure: whatever waits for one, and would go on in the name of the next member, waits for ever.
   */
  bound<Answer>(): MonoTypeOperatorFunction<Answer> {
    const begun = this.current;
    return (request) =>
      new Observable((listener) => {
        if (begun !== this.current) return;
        listener.add(this.ended.subscribe(() => listener.unsubscribe()));
        request.subscribe(listener);
      });
  }

  /** Waits for an answer that is of use but not needed: undefined when it takes longer than so many milliseconds, or fails. */
  async within<Answer>(time: number, answer: Promise<Answer>): Promise<Answer | undefined> {
    const late = timer(time).pipe(
      map(() => undefined),
      this.bound(),
    );
    return Promise.race([answer, firstValueFrom(late)]).catch(() => undefined);
  }
}
