import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';

import { SharedService } from './shared.service';

/** Runs each time that the network is back: `whenOnline(() => this.failed() && this.reload())`. */
export function whenOnline(run: () => unknown): void {
  inject(SharedService).onNetworkFound.pipe(takeUntilDestroyed()).subscribe(run);
}
