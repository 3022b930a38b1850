/*
 * Shows the member's coins and the days of the reward run, and claims the reward of the day. Coins
 * and days are two separate lists, both loaded by member ID and both renewed on a visit and when
 * the app returns. The number of earned days is derived from the loaded days and remembered across
 * reloads. A claim updates both lists afterwards, whether or not it was accepted.
 */
import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { IonButton, IonContent, IonSkeletonText } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { FigureComponent } from '../../common-components/figure.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { accepted, unlessRefused } from '../../helpers/accepted';
import { onVisit } from '../../helpers/pages/on-visit';
import { PAKISTAN } from '../../helpers/regions';
import { DailyReward } from '../../models/reward.model';
import { ApiService } from '../../services/api.service';
import { onAppReturn } from '../../services/app-returns';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList, oneRow } from '../../services/lists/loaded-list';
import { oneAtATime } from '../../services/one-at-a-time';
import { earnedDays, iconOf } from './earned-days';

/**
 * The calendar day in the device's time zone, as text, so that two moments of one day compare as
 * equal.
 */
const today = () => new Date().toDateString();

/** Coins for each day on which the member comes back. */
@Component({
  selector: 'app-dailyreward',
  imports: [FigureComponent, IonButton, IonContent, IonSkeletonText, ListStateComponent],
  templateUrl: './dailyreward.component.html',
  styleUrl: './dailyreward.component.scss',
})
export class DailyrewardComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly picture = environment.checkInPicture;
  protected readonly isOffered = computed(() => this.authentication.regionID === PAKISTAN);

  private readonly memberID = () => this.authentication.memberID;
  protected readonly wallets = loadedList(
    this.memberID,
    (id) => this.api.getMemberEwalletCoins(id).pipe(unlessRefused(), oneRow()),
    onVisit,
    onAppReturn,
  );
  /**
   * Counts as 0 until a wallet has been loaded, or if the reply has none.
   */
  protected readonly coin = computed(() => this.wallets.rows()[0]?.coins ?? 0);

  protected readonly days = loadedList(this.memberID, (id) => this.api.GetDailyRewards(id), onVisit, onAppReturn);
  /** "Try again" loads the coins, too. */
  protected readonly state = { ...this.days, reload: () => this.reload() };
  /**
   * The previous number is handed on because a reply may carry no mark at all. With day 4 active,
   * 3 days are earned; if the next rows have no mark, it stays 3 instead of falling to 0.
   */
  private readonly earned = linkedSignal<DailyReward[], number>({
    source: this.days.rows,
    computation: (days, previous) => earnedDays(days, previous?.value ?? 0),
  });
  /** The day of the last claim that was accepted: there is one a day. */
  private readonly claimedOn = signal('');
  private readonly claiming = oneAtATime();
  /**
   * Needs an active day, no accepted claim today and no claim under way. `claimedOn` covers the
   * time after a claim in which the loaded rows may still show the day as active.
   */
  protected readonly canClaim = computed(() => {
    const canToday = this.days.rows().some(({ isActive }) => isActive) && this.claimedOn() !== today();
    return canToday && !this.claiming.running();
  });

  protected iconOf(day: number) {
    return iconOf(day, this.earned());
  }

  protected Claim(): void {
    void this.claiming.run(async () => {
      try {
        await accepted(this.api.ClaimDailyRewards(this.memberID()));
        // Reached only if the claim was accepted: a failed one leaves the day open, so that the
        // member can claim again.
        this.claimedOn.set(today());
      } finally {
        // Also without an answer: then the days tell whether it has worked.
        this.days.reload();
        this.wallets.renew();
      }
    });
  }

  /**
   * Reloads both lists, as the screen shows a single state for them, taken from the days.
   */
  private reload(): void {
    this.days.reload();
    this.wallets.reload();
  }
}
