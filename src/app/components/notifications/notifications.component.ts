import { Component, inject } from '@angular/core';
import { finalize, map, Observable } from 'rxjs';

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
import { NotificationService } from '../../services/notification.service';
import { UnknownOutcome } from '../../services/rest-client';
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
  private readonly toasts = inject(NotificationService);

  protected readonly notifications = pagedList(
    () => this.authentication.memberID,
    (id, page) => this.load(id, page),
    { firstPage: 0, key: ({ id }) => id },
  );

  private lastPage = 0;
  /** The number of requests on their way that mark a notification as read. */
  private marking = 0;

  /** The row shows it at once. */
  protected markAsRead({ id }: MemberNotification): void {
    const show = (isRead: boolean) => this.notifications.change((row) => (row.id === id ? { ...row, isRead } : row));
    show(true);
    this.marking++;
    this.api
      .AddNotificationRead({ notification_id: id, user_id: this.authentication.accountID })
      .pipe(
        unlessRefused(),
        finalize(() => this.marking--),
      )
      .subscribe({
        next: () => this.onMarked(),
        error: (failure) => {
          // Without an answer nobody knows: the list tells when it comes anew.
          if (!(failure instanceof UnknownOutcome)) show(false);
          this.toasts.showFailure(failure);
        },
      });
  }

  private onMarked(): void {
    this.shared.getNotifications();
    // Loads new notifications at the top, but only there: further down, the member would lose the place. While other rows are
    // being marked, the answer could show them as unread.
    if (this.lastPage === 0 && this.marking === 1) void this.notifications.update();
  }

  private load(memberID: number, page: number): Observable<Reply<MemberNotification[] | null>> {
    this.lastPage = page;
    return this.api
      .GetMemberNotifications(memberID, page)
      .pipe(map((reply) => ({ ...reply, data: reply.data?.[0] ?? null })));
  }
}
