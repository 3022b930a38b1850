import { computed, inject, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { accepted, unlessRefused } from '../../../helpers/accepted';
import { keepTrying } from '../../../helpers/keep-trying';
import { clock } from '../../../helpers/pages/clock';
import { EndedShow, ShowsModel } from '../../../models/game-show.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedValue } from '../../../services/lists/loaded-value';
import { oneAtATime } from '../../../services/one-at-a-time';
import { UnknownOutcome } from '../../../services/rest-client';
import { longTime } from './times';

/** What members learn between two shows. */
export class NextShow {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly now = clock();
  private readonly reminding = oneAtATime();

  private readonly upcoming = signal<ShowsModel | undefined>(undefined);
  readonly details = loadedValue(
    () => true,
    () => this.api.GetShowDetails(),
  );
  readonly episodes = signal<readonly EndedShow[]>([]);
  /** No show is due. */
  readonly isNone = signal(false);
  readonly hasReminder = signal(false);

  readonly timeLeft = computed(() => {
    const show = this.upcoming();
    return show ? longTime(Math.max(0, Math.ceil((Date.parse(show.show_start_time) - this.now()) / 1000))) : '';
  });
  /** A countdown says more. */
  readonly isComingSoon = computed(() => !this.upcoming() && !!this.details()?.is_comming_soon);

  load(): void {
    const region = this.authentication.currentUserValue?.memberInfo?.regionID ?? 0;
    this.api.GetEndedGameShowsByRegionID(region).subscribe({
      next: ({ status, data }) => {
        if (status === 'success') this.episodes.set(data);
      },
      error: () => undefined,
    });
    this.api.GetUpcomingGameShow(region).subscribe({
      next: ({ status, data }) => this.announce(status === 'success' ? data : undefined),
      error: () => undefined,
    });
  }

  /** Without a show, or with one that should have begun, the countdown goes. */
  private announce(show: ShowsModel | null | undefined): void {
    const isAhead = !!show && Date.parse(show.show_start_time) >= Math.floor(Date.now() / 1000) * 1000;
    this.isNone.set(!isAhead);
    this.upcoming.set(isAhead ? show : undefined);
    if (!isAhead) return;
    this.api.GetShowNotification(this.authentication.accountID, show.id).subscribe({
      next: ({ status, data }) => {
        if (status === 'success') this.hasReminder.set(data);
      },
      error: () => undefined,
    });
  }

  async remind(): Promise<void> {
    const show = this.upcoming();
    if (!show) return;
    await this.reminding.run(async () => {
      const { accountID } = this.authentication;
      const { data } = await accepted(this.api.AddDeleteShowNotifications(accountID, show.id)).catch(
        (failure: unknown) => {
          if (!(failure instanceof UnknownOutcome)) throw failure;
          // A second tap might take away what the first has set.
          return firstValueFrom(this.api.GetShowNotification(accountID, show.id).pipe(unlessRefused(), keepTrying()));
        },
      );
      this.hasReminder.set(data);
    });
  }
}
