/*
 * Lists the saved cards of the signed-in member and removes them one by one. The list is keyed by
 * the current user and takes `onVisit` as its trigger. A removal asks first, then tells the back
 * end, takes the card out of the list, shows the reply's message and loads the list again.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular';
import { map } from 'rxjs';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { SavedCardComponent } from '../../common-components/saved-card.component';
import { accepted } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { onVisit } from '../../helpers/pages/on-visit';
import { savedMeansQuery } from '../../helpers/payments/payment-bodies';
import { savedIn } from '../../helpers/payments/saved-means';
import { SavedCard } from '../../models/saved-card.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList } from '../../services/lists/loaded-list';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { confirm } from '../modals/confirmdialogs.component';

/** The bank cards that the member has saved while paying. */
@Component({
  selector: 'app-manage-card',
  imports: [
    EmptyStateComponent,
    IconDirective,
    IonContent,
    ListStateComponent,
    PlaceholderRowsComponent,
    SavedCardComponent,
  ],
  templateUrl: './manage-card.component.html',
  styleUrl: './manage-card.component.scss',
})
export class ManageCardComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);

  /**
   * A missing user becomes undefined, not null. The reply is reshaped for `loadedList`: `status`
   * is set after the spread, so it replaces one that the reply may carry, and `data` becomes the
   * cards that `savedIn` finds in it.
   */
  protected readonly cards = loadedList(
    () => this.authentication.currentUserValue ?? undefined,
    (member) =>
      this.api
        .GetMemberCreditCards(savedMeansQuery(member))
        .pipe(map((reply) => ({ ...reply, status: 'success', data: savedIn<SavedCard>('cards', reply) }))),
    onVisit,
  );
  /**
   * One runner for all cards, not one for each. The question is asked inside it, so an open dialog
   * counts as part of the run.
   */
  protected readonly removing = oneAtATime();

  protected removeCard({ id }: SavedCard): void {
    void this.removing.run(async () => {
      // Stands before the `try`, so a member who says no causes no reload.
      if (!(await confirm(this.dialogs, 'Are you sure you want to delete card information?'))) return;
      try {
        // If this throws, the card stays in the list and no success is shown, but the `finally`
        // still runs.
        const { message } = await accepted(this.api.DisableMemberCreditCards(id));
        // Takes the card away at once, without waiting for the reload below.
        this.cards.remove((card) => card.id === id);
        this.notifications.showSuccess(message);
      } finally {
        // Also when there was no answer: then the list tells.
        this.cards.reload();
      }
    });
  }
}
