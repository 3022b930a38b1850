/*
 * Lists the donations of the member as cards with a date and the back end's text. loadedList takes
 * the member's ID, hands it to the request for the history and offers the result as rows. The list
 * state wraps the rows together with their placeholder, and an empty history shows an invitation
 * to donate instead. The tag 'Completed' is fixed text in the template and is not read from the
 * donation.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { IconDirective } from '../../helpers/icon.directive';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { afterPayments } from '../../services/payments/after-payments';

/** What the member has donated, in the back end's words. */
@Component({
  selector: 'app-donations',
  imports: [DateTextPipe, EmptyStateComponent, IconDirective, IonContent, ListStateComponent, PlaceholderRowsComponent],
  template: `
    <ion-content class="cards">
      <app-list-state [list]="donations">
        <app-placeholder-rows placeholder text="Please wait..." />
        @for (donation of donations.rows(); track $index) {
          <article class="card">
            <header>
              <time><ion-icon name="calendar-month" /> {{ donation.dateCreated | dateText: 'mediumDate' }}</time>
              <span class="tag">Completed</span>
            </header>
            <p class="quiet">{{ donation.details }}</p>
          </article>
        } @empty {
          <app-empty-state icon="volunteer-activism" text="No donation(s) made yet">
            <p>Donate now for noble cause</p>
          </app-empty-state>
        }
      </app-list-state>
    </ion-content>
  `,
  styles: `
    header {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }

    time {
      color: var(--color-accent);
      font-weight: 600;
    }

    ion-icon {
      font-size: 1.25em;
      vertical-align: -0.25em;
    }

    p {
      margin: var(--space-2) 0 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class DonationsComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /**
   * The ID is given as a function, not a value, so loadedList can read the current one whenever it
   * loads. The loader uses the ID it is handed, which keeps the request and its key together.
   * afterPayments ties the list to payments, since a donation just paid changes the history.
   */
  protected readonly donations = loadedList(
    () => this.authentication.memberID,
    (id) => this.api.GetMemberDonationHistory(id),
    afterPayments,
  );
}
