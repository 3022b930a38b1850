import { Component, computed, inject, input } from '@angular/core';
import { IonProgressBar } from '@ionic/angular';

import { EventModel } from '../../models/event.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedValue } from '../../services/lists/loaded-value';
import { collected, daysLeft } from './collected';

/** How far a campaign has come. It is counted once, when the page opens. */
@Component({
  selector: 'app-campaign-fund-raising',
  imports: [IonProgressBar],
  template: `
    <p class="figure">
      <strong>{{ currency() }} {{ figures().totalCollected }}</strong>
      Raised
    </p>
    <p>Acheived: {{ figures().progress }}%</p>
    <ion-progress-bar aria-label="Acheived" [value]="figures().progress / 100" />
    <div>
      <p>Goal: {{ currency() }} {{ event().fundraiseGoal }}</p>
      <p>End in {{ days() }} days</p>
    </div>
    <p class="figure">
      <strong>{{ donations().length }}</strong>
      Supporter
    </p>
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
  readonly event = input.required<EventModel>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  private readonly country = loadedValue(this.authorID, (id) => this.authentication.getCountryByChannelID(id));
  private readonly amounts = loadedValue(this.postID, (id) => this.api.GetDonationsCount(id));

  protected readonly currency = computed(() => this.country()?.currency);
  protected readonly donations = computed(() => this.amounts() ?? []);
  protected readonly figures = computed(() => collected(this.donations(), this.event().fundraiseGoal));
  protected readonly days = computed(() => daysLeft(this.event().endTime));
}
