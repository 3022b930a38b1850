import { Component, inject } from '@angular/core';
import { finalize, map, Observable, tap } from 'rxjs';

import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { unlessRefused } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { MemberNotification } from '../../models/notification.model';
import { Reply } from '../../models/reply.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { pagedList } from '../../services/lists/paged-list';
import { SharedService } from '../../services/shared.service';

/** What the member was told. A notification opens nothing. */
@Component({
  selector: 'app-notifications',
  imports: [DateTextPipe, EndlessListComponent, IconDirective, PlaceholderRowsComponent, RowOfDirective],
  templateUrl: './notifications.component.html',
  styleUrl: './notifications.component.scss',
})
export class NotificationsComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly shared = inject(SharedService);

  protected readonly notifications = pagedList((page) => this.load(page), { firstPage: 0, key: ({ id }) => id });

  private lastPage = 0;
  /** Requests on their way. */
  private marking = 0;

  constructor() {
    void this.notifications.reload();
  }

  /** The row shows it at once, and whatever the back end answers. */
  protected markAsRead({ id }: MemberNotification): void {
    this.notifications.change((row) => (row.id === id ? { ...row, isRead: true } : row));
    this.marking++;
    this.api
      .AddNotificationRead({ notification_id: id, user_id: this.authentication.accountID })
      .pipe(finalize(() => this.marking--))
      .subscribe({ next: ({ status }) => status === 'success' && this.onMarked(), error: () => undefined });
  }

  private onMarked(): void {
    this.shared.getNotifications();
    // New ones may have come. Further down the member keeps the place, and a row that is still being marked its look.
    if (this.lastPage === 0 && this.marking === 1) void this.notifications.reload();
  }

  private load(page: number): Observable<Reply<MemberNotification[] | null>> {
    this.lastPage = page;
    return this.api.GetMemberNotifications(this.authentication.memberID, page).pipe(
      // What the back end refuses to show does not stay, either. Without an answer it does.
      tap(({ status }) => {
        if (status !== 'success' && page === 0) this.notifications.remove(() => true);
      }),
      unlessRefused(),
      map((reply) => ({ ...reply, data: reply.data?.[0] ?? null })),
    );
  }
}
