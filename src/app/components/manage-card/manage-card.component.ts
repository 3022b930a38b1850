import { Component, inject, signal } from '@angular/core';
import { IonButton, IonContent, IonIcon } from '@ionic/angular';
import { finalize, map } from 'rxjs';

import { GlobalConstants } from '../../../environments/environment';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { cardPicture } from '../../helpers/card-picture';
import { onVisit } from '../../helpers/on-visit';
import { Reply } from '../../models/reply.model';
import { SavedCard } from '../../models/saved-card.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { confirm } from '../modals/confirmdialogs.component';

/** The bank cards that the member has saved while paying. */
@Component({
  selector: 'app-manage-card',
  imports: [EmptyStateComponent, IonButton, IonContent, IonIcon, PlaceholderRowsComponent],
  templateUrl: './manage-card.component.html',
  styleUrl: './manage-card.component.scss',
})
export class ManageCardComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);

  protected readonly cardPicture = cardPicture;
  protected readonly step = signal<'loading' | 'failed' | 'empty' | 'list'>('loading');
  protected readonly cards = signal<SavedCard[]>([]);
  protected readonly removing = signal(false);

  constructor() {
    onVisit(() => {
      GlobalConstants.selectedRouteTitle = 'Bank Cards';
      this.loadCards();
    });
  }

  protected tryAgain(): void {
    this.step.set('loading');
    this.loadCards();
  }

  protected expiry({ card_expiry_month, card_expiry_year }: SavedCard): string {
    return `${String(card_expiry_month).padStart(2, '0')}/${card_expiry_year}`;
  }

  protected async removeCard({ id }: SavedCard): Promise<void> {
    if (!(await confirm(this.dialogs, 'Are you sure you want to delete card information?'))) return;
    this.removing.set(true);
    this.api
      .DisableMemberCreditCards(id)
      .pipe(finalize(() => this.removing.set(false)))
      .subscribe({
        next: ({ status, message }) => {
          if (status !== 'success') return this.notifications.showWarning(message);
          this.notifications.showSuccess(message);
          this.loadCards();
        },
        error: () => this.notifications.showFailure(),
      });
  }

  private loadCards(): void {
    const member = this.authentication.currentUserValue;
    this.api
      .GetMemberCreditCards({
        payerType: 'Member',
        payerUsername: member?.userName,
        memberID: member?.memberInfo?.id,
      })
      .pipe(map(savedCards))
      .subscribe({
        next: (cards) => {
          this.cards.set(cards);
          this.step.set(cards.length ? 'list' : 'empty');
        },
        error: () => this.step.set('failed'),
      });
  }
}

/** The back end refuses when there are none. */
function savedCards({ status, data }: Reply<string | null>): SavedCard[] {
  if (status !== 'success' || !data) return [];
  const { cards = [] } = JSON.parse(data) as { cards?: SavedCard[] };
  return cards.filter(({ unique_id }) => !!unique_id);
}
