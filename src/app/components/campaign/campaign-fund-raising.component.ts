/*
 * Shows what a campaign has raised, how near it is to its goal, how many days are left and how
 * many supporters it has. The donations are loaded by the post, the currency by the channel, and
 * the figures are computed from the loaded rows and the goal of the event. When loading fails,
 * progress and supporters are left out, while goal and days stay, as they come from the event that
 * is handed in.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonProgressBar } from '@ionic/angular';

import { FigureComponent } from '../../common-components/figure.component';
import { EventModel } from '../../models/event.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { loadedValue } from '../../services/lists/loaded-value';
import { together } from '../../services/lists/together';
import { afterPayments } from '../../services/payments/after-payments';
import { collected, daysLeft } from './collected';

/** How far a campaign has come. */
@Component({
  selector: 'app-campaign-fund-raising',
  imports: [FigureComponent, IonProgressBar],
  template: `
    <p class="figure">
      <strong
        ><app-figure [of]="[donations]">{{ currency() }} {{ figures().totalCollected }}</app-figure></strong
      >
      Raised
    </p>
    @if (!donations.failed()) {
      <p>
        Acheived: <app-figure [of]="[donations]">{{ figures().progress }}%</app-figure>
      </p>
      <ion-progress-bar aria-label="Acheived" [value]="figures().progress / 100" />
    }
    <div>
      <p>Goal: {{ currency() }} {{ event().fundraiseGoal }}</p>
      <p>End in {{ days() }} days</p>
    </div>
    @if (!donations.failed()) {
      <p class="figure">
        <strong
          ><app-figure [of]="[donations]">{{ donations.rows().length }}</app-figure></strong
        >
        Supporter
      </p>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      padding: var(--space-4);
      margin: 0 var(--space-4) var(--space-4);
      background: var(--color-surface-quiet);
      border-radius: var(--radius);
    }

    p {
      overflow-wrap: anywhere;
    }

    .figure {
      color: var(--color-text-quiet);
      font-size: var(--text-small);
      text-transform: uppercase;
    }

    strong {
      display: block;
      color: var(--color-text);
      font-size: var(--text-display);
      line-height: 1.2;
      text-transform: none;
    }

    ion-progress-bar {
      height: 8px;
      border-radius: var(--radius-round);
    }

    div {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--space-4);
      justify-content: space-between;
    }
  `,
})
export class CampaignFundRaisingComponent {
  readonly postID = input.required<string>();
  /** The channel that has started the campaign. */
  readonly authorID = input.required<number>();
  /**
   * Gives the goal and the end. It is already loaded by the parent, so these two need no request
   * here.
   */
  readonly event = input.required<EventModel>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /**
   * Needed only for its currency, which stands before the sum raised and the goal.
   */
  private readonly country = loadedValue(this.authorID, (id) => this.authentication.getCountryByChannelID(id));
  /**
   * In spite of its name, `GetDonationsCount` is used as a list of amounts: they are added up for
   * the sum, and each row counts as one supporter. The country is joined in because the sum is
   * shown with its currency.
   */
  protected readonly donations = together(
    loadedList(this.postID, (id) => this.api.GetDonationsCount(id), afterPayments),
    this.country,
  );

  /**
   * Undefined until the country is there, which the template shows as empty text.
   */
  protected readonly currency = computed(() => this.country()?.currency);
  /**
   * Donations of 100, '250' and 50 for a goal of 1200 give 400 and about 33.3 per cent. The bar
   * takes a fraction of 1, so the template divides by 100.
   */
  protected readonly figures = computed(() => collected(this.donations.rows(), this.event().fundraiseGoal));
  /**
   * The time of day is not a signal: the days are counted anew when the event changes, not as time
   * passes.
   */
  protected readonly days = computed(() => daysLeft(this.event().endTime));
}
