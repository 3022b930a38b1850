import { computed, inject, linkedSignal } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { accepted, noneIfRefused, unlessRefused } from '../../../helpers/accepted';
import { keepTrying, untilThere } from '../../../helpers/keep-trying';
import { clock } from '../../../helpers/pages/clock';
import { onReturn } from '../../../helpers/pages/on-visit';
import { longTime } from '../../../helpers/times';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedList, oneRow } from '../../../services/lists/loaded-list';
import { loadedValue } from '../../../services/lists/loaded-value';
import { memberRegion } from '../../../services/member-region';
import { oneAtATime } from '../../../services/one-at-a-time';
import { UnknownOutcome } from '../../../services/rest-client';

/** What members learn between two shows. */
export class NextShow {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly memberRegion = memberRegion();
  /** While a show is on, nothing is loaded. */
  private readonly region = () => (this.isWaiting() ? this.memberRegion() : undefined);
  private readonly now = clock();
  private readonly reminding = oneAtATime();

  readonly details = loadedValue(
    () => true,
    () => this.api.GetShowDetails(),
  );
  readonly episodes = loadedList(this.region, (regionID) => this.api.GetEndedGameShowsByRegionID(regionID), onReturn);
  private readonly shows = untilThere(
    loadedList(
      this.region,
      (regionID) => this.api.GetUpcomingGameShow(regionID).pipe(oneRow(), noneIfRefused()),
      onReturn,
    ),
  );
  private readonly start = computed(() => Date.parse(this.shows.rows()[0]?.show_start_time ?? ''));
  /** The show to count down to. One that is overdue already when it is loaded has no countdown. */
  private readonly upcoming = computed(() =>
    this.start() >= Math.floor(Date.now() / 1000) * 1000 ? this.shows.rows()[0] : undefined,
  );

  readonly timeLeft = computed(() =>
    this.upcoming() ? longTime(Math.max(0, Math.ceil((this.start() - this.now()) / 1000))) : '',
  );
  /** It may be on air at any moment. */
  readonly isDue = computed(() => this.start() <= this.now());
  readonly isNone = computed(() => !this.shows.isLoading() && !this.shows.failed() && !this.upcoming());
  /** "Coming soon" shows only where there is no countdown. */
  readonly isComingSoon = computed(() => !this.upcoming() && !!this.details()?.is_comming_soon);

  private readonly reminder = loadedValue(
    () => this.upcoming()?.id,
    (id) => this.api.GetShowNotification(this.authentication.accountID, id),
  );
  readonly hasReminder = linkedSignal(() => !!this.reminder());

  constructor(private readonly isWaiting: () => boolean) {}

  async remind(): Promise<void> {
    const show = this.upcoming();
    if (!show) return;
    await this.reminding.run(async () => {
      // The first request takes away what was set on another device.
      this.hasReminder.set((await this.toggleReminder(show.id)) || (await this.toggleReminder(show.id)));
    });
  }

  /** Answers whether there is one now. */
  private async toggleReminder(showID: number): Promise<boolean> {
    const { accountID } = this.authentication;
    const { data } = await accepted(this.api.AddDeleteShowNotifications(accountID, showID)).catch(
      (failure: unknown) => {
        if (!(failure instanceof UnknownOutcome)) throw failure;
        // A second try might take away what the first has set.
        return firstValueFrom(this.api.GetShowNotification(accountID, showID).pipe(unlessRefused(), keepTrying()));
      },
    );
    return data;
  }
}
