import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { merge, switchMap, timer } from 'rxjs';

import { SharedService } from './shared.service';

/** Milliseconds from when the phone says that there is a network: it may be usable only later. */
const TRIES = [0, 4000, 12_000];

/** Runs when the network is back, and again shortly after: `whenOnline(() => this.failed() && this.reload())`. */
export function whenOnline(run: () => unknown): void {
  inject(SharedService)
    .onNetworkFound.pipe(
      switchMap(() => merge(...TRIES.map((time) => timer(time)))),
      takeUntilDestroyed(),
    )
    .subscribe(run);
}
