import { Service } from '@angular/core';
import { firstValueFrom, map, MonoTypeOperatorFunction, Observable, Subject, timer } from 'rxjs';

/** The time for which one member is signed in. All requests and tasks end with it, since somebody else may use the phone next. */
@Service()
export class MemberSession {
  /** Emits just before the member is signed out or replaced by another. Services then clear what they keep for the member. */
  readonly ended = new Subject<void>();

  /** Counts the sessions. */
  private current = 0;

  constructor() {
    this.ended.subscribe(() => this.current++);
  }

  /**
   * Binds a request to the session in which this is called, also when it is sent again later. After the end of the session there
   * is neither an answer nor a failure. So code that awaits the request never goes on, and can't act in the name of the next
   * member.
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

  /** Waits for an answer that is useful but not needed. Undefined if it fails or takes longer than `time` milliseconds. */
  async within<Answer>(time: number, answer: Promise<Answer>): Promise<Answer | undefined> {
    const late = timer(time).pipe(
      map(() => undefined),
      this.bound(),
    );
    return Promise.race([answer, firstValueFrom(late)]).catch(() => undefined);
  }
}
