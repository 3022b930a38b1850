import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { merge, share, switchMap, timer } from 'rxjs';

import { SharedService } from './shared.service';

/** Milliseconds after the phone has reported a network. It may take a moment until the network can be used. */
const TRIES = [0, 4000, 12_000];

/** The tries for the whole app. A page that opens between two of them takes part in the next one. */
@Service()
class NetworkTries {
  readonly all = inject(SharedService).onNetworkFound.pipe(
    switchMap(() => merge(...TRIES.map((time) => timer(time)))),
    share({ resetOnRefCountZero: false }),
  );
}

/** Runs when the network is back, and again shortly after: `whenOnline(() => this.failed() && this.reload())`. */
export function whenOnline(run: () => unknown): void {
  inject(NetworkTries).all.pipe(takeUntilDestroyed()).subscribe(run);
}
