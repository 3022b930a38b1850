/*
 * Shows the member's reward points and what they are worth in money. Two requests feed the
 * figures: one keyed by the user's id for the points, one keyed by the region for the currency.
 * Computed values turn the answers into text, and app-figure is handed both requests along with
 * the figures it wraps. The currency pattern needs a last character other than a full stop, so
 * "Rs" becomes "Rs.", while "Rs." and an empty string stay as they are.
 */
import { Component, computed, inject } from '@angular/core';
import { IonButton, IonContent } from '@ionic/angular';

import { FigureComponent } from '../../common-components/figure.component';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedValue } from '../../services/lists/loaded-value';

/** What a point is worth, in the currency of the member's region. */
const VALUE_OF_POINT = 0.5;

/** The points that the member has got for watching and inviting. */
@Component({
  selector: 'app-checkinrewards',
  imports: [FigureComponent, IonButton, IonContent],
  template: `
    <ion-content class="cards">
      <section class="card">
        <h2>Lumavo Rewards Points</h2>
        <p class="quiet">Balance</p>
        <app-figure again="Load your points" [of]="[points, countries]">
          <p class="points">
            My Points: <strong>{{ total_reward_points() }}</strong>
          </p>
          <p class="amount">{{ currency() }} {{ total_reward_amount() }}</p>
        </app-figure>
        <ion-button expand="block" disabled>Redeem</ion-button>
        <p class="quiet">
          Lumavo is rewarding members for staying engaged and watching sponsors video Ads. These points can be redeemed
          after July 31st, 2021.
        </p>
      </section>
      <section class="card">
        <h2>Content Creation Overview</h2>
        <p class="quiet">
          Lumavo rewards its members for inviting their friends and connecting them to one of their favorite
          communities. Members are also awarded points for watching selected sponsor's video Ads.
        </p>
      </section>
    </ion-content>
  `,
  styles: `
    h2 {
      margin: 0 0 var(--space-2);
      font-size: var(--text-lead);
      font-weight: 700;
    }

    // As high as its two lines will be, so that nothing moves when they come.
    app-figure {
      display: flow-root;
      min-height: calc(var(--space-2) + 1.45 * (var(--text-title) + var(--text-lead)));
    }

    .points {
      margin-top: var(--space-2);
      font-size: var(--text-title);
    }

    .amount {
      color: var(--color-accent);
      font-size: var(--text-lead);
      font-weight: 600;
    }

    ion-button {
      margin: var(--space-4) 0 var(--space-3);
    }
  `,
})
export class CheckinrewardsComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /**
   * The id is read through optional links, so that it is undefined instead of an error when there
   * is no current user or member info.
   */
  protected readonly points = loadedValue(
    () => this.authentication.currentUserValue?.memberInfo?.userID,
    (id) => this.api.getRewardAmount(id),
  );
  /**
   * The answer is a list, of which only the first country is used, for its currency.
   */
  protected readonly countries = loadedValue(
    () => this.authentication.regionID,
    (id) => this.authentication.getCountryByRegionID(id),
  );

  /**
   * Zero stands in for a missing answer, so that the amount can be multiplied without a check of
   * its own.
   */
  protected readonly total_reward_points = computed(() => this.points()?.data ?? 0);
  /**
   * Text with two decimals: 7 points give 7 * 0.5 = "3.50", no points "0.00".
   */
  protected readonly total_reward_amount = computed(() => (this.total_reward_points() * VALUE_OF_POINT).toFixed(2));
  /** The currency with a full stop, which some have already. */
  protected readonly currency = computed(() => (this.countries()?.[0]?.currency ?? '').replace(/[^.]$/, '$&.'));
}
