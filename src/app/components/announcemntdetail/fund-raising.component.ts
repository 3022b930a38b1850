/*
 * Sets the money collected for a post against the goal of its announcement. Two requests feed it:
 * the total by the post's id, and the country of the announcement's author, which supplies the
 * currency. Both are joined in `collected`, whose failure also removes the progress bar, while the
 * line with the goal stays.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonProgressBar } from '@ionic/angular';

import { FigureComponent } from '../../common-components/figure.component';
import { unlessRefused } from '../../helpers/accepted';
import { AnnouncementModel } from '../../models/post.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList, oneRow } from '../../services/lists/loaded-list';
import { loadedValue } from '../../services/lists/loaded-value';
import { together } from '../../services/lists/together';
import { afterPayments } from '../../services/payments/after-payments';
import { raised } from './raised';

/** How far the support for an announcement has come. */
@Component({
  selector: 'app-fund-raising',
  imports: [FigureComponent, IonProgressBar],
  template: `
    <p>
      Achieved:
      <app-figure [of]="[collected]"
        ><strong>{{ currency() }} {{ figures().totalCollected }}</strong> ({{ figures().progress }}%)</app-figure
      >
    </p>
    @if (!collected.failed()) {
      <ion-progress-bar aria-label="Achieved" [value]="figures().progress / 100" />
    }
    <p>
      Goal: <strong>{{ currency() }} {{ announcement().amount }}</strong>
    </p>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
      padding: var(--space-4);
      margin: 0 var(--space-4) var(--space-3);
      background: var(--color-surface-quiet);
      border-radius: var(--radius);
    }

    p {
      overflow-wrap: anywhere;
    }

    ion-progress-bar {
      height: 8px;
      border-radius: var(--radius-round);
    }
  `,
})
export class FundRaisingComponent {
  readonly postID = input.required<string>();
  readonly announcement = input.required<AnnouncementModel>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /**
   * Keyed by the author's id, not the post's: the amounts are shown in the currency of the
   * author's country.
   */
  private readonly country = loadedValue(
    () => this.announcement().authorID,
    (id) => this.authentication.GetCountryByCommunityID(id),
  );
  /**
   * Reads `postID`, `api` and `country` while the fields are set up, so those must be declared
   * before it. `together` adds the country to the list, so that the figure in the template depends
   * on both requests.
   */
  protected readonly collected = together(
    loadedList(this.postID, (id) => this.api.GetTotalAmountByPostID(id).pipe(unlessRefused(), oneRow()), afterPayments),
    this.country,
  );

  /**
   * Undefined as long as there is no country. The goal's line doesn't wait for it and then shows
   * the amount alone.
   */
  protected readonly currency = computed(() => this.country()?.currency);
  /**
   * The first row is the total; it is undefined while the list is empty, and `raised` is called
   * with that too. `progress` is in per cent, hence the division by 100 for the bar, which takes 0
   * to 1.
   */
  protected readonly figures = computed(() => raised(this.announcement().amount, this.collected.rows()[0]));
}
