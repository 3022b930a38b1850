import { inject, Service } from '@angular/core';
import { catchError, defer, EMPTY, exhaustMap, interval, Subscription, tap, timer } from 'rxjs';

import { WatchTimeReport } from '../../models/live-session.model';
import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';

/** Milliseconds from one report to the next. */
export const REPORT_EVERY = 5000;

export interface Reports {
  /** Milliseconds until the first one; others follow as long as the member watches. None unless given. */
  readonly firstAfter?: number;
  readonly atEnd?: boolean;
}

/** What is watched. It may become known later than the clock starts. */
type Watched = () => Omit<WatchTimeReport, 'user_id' | 'view_time'>;

/** Tells the back end for how long members watch. */
@Service()
export class WatchClock {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /** Counts the seconds until the answer is unsubscribed. Those of a report that has failed go with the next one. */
  start(watched: Watched, { firstAfter, atEnd = false }: Reports): Subscription {
    let seconds = 0;
    const report = defer(() =>
      this.api.UpdateSubscriberCount({ user_id: this.authentication.accountID, ...watched(), view_time: seconds }).pipe(
        tap(() => (seconds = 0)),
        catchError(() => EMPTY),
      ),
    );
    const running = interval(1000).subscribe(() => seconds++);
    if (firstAfter !== undefined) {
      running.add(
        timer(firstAfter, REPORT_EVERY)
          .pipe(exhaustMap(() => report))
          .subscribe(),
      );
    }
    if (atEnd) running.add(() => report.subscribe());
    return running;
  }
}
