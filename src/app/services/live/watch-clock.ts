import { inject, Service } from '@angular/core';
import { catchError, defer, EMPTY, exhaustMap, filter, Subscription, tap, timer } from 'rxjs';

import { WatchTimeReport } from '../../models/live-session.model';
import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';

/** Seconds from one report to the next. */
const REPORT_EVERY = 5;

/** When a screen reports. */
export interface Reports {
  readonly atStart?: boolean;
  readonly meanwhile?: boolean;
  readonly atEnd?: boolean;
}

/** What the member watches. It is only called when a report is sent, since it may not be known before. */
type Watched = () => Omit<WatchTimeReport, 'user_id' | 'view_time'>;

/** Tells the back end for how long members watch. */
@Service()
export class WatchClock {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /** Counts the seconds until the subscription ends. If a report fails, its seconds are added to the next one. */
  start(watched: Watched, { atStart = false, meanwhile = false, atEnd = false }: Reports): Subscription {
    let seconds = 0;
    const report = defer(() =>
      this.api.UpdateSubscriberCount({ user_id: this.authentication.accountID, ...watched(), view_time: seconds }).pipe(
        // Seconds that pass until the answer don't count.
        tap(() => (seconds = 0)),
        catchError(() => EMPTY),
      ),
    );
    const running = timer(0, 1000)
      .pipe(
        tap((second) => (seconds += second ? 1 : 0)),
        filter((second) => second % REPORT_EVERY === 0 && (second ? meanwhile : atStart)),
        exhaustMap(() => report),
      )
      .subscribe();
    if (atEnd) running.add(() => report.subscribe());
    return running;
  }
}
