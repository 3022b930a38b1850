import { Service } from '@angular/core';
import { MonoTypeOperatorFunction, Observable, Subject } from 'rxjs';

/** The time for which one member is signed in. All that was begun in it ends with it: somebody else may use the phone next. */
@Service()
export class Session {
  /** Just before nobody, or the next member, is there. What is kept in memory for a member goes now. */
  readonly ended = new Subject<void>();

  /**
   * For requests. When the session ends first, there is no answer and no failure: whatever waits for one, and would go on in
   * the name of the next member, waits for ever.
   */
  bound<Answer>(): MonoTypeOperatorFunction<Answer> {
    return (request) =>
      new Observable((listener) => {
        const end = this.ended.subscribe(() => listener.unsubscribe());
        listener.add(end);
        request.subscribe(listener);
      });
  }
}
