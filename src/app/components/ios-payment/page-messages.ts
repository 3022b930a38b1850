import { inject, Injectable } from '@angular/core';

import { Phone } from '../../native/phone';
import { NotificationService, Toast } from '../../services/notification.service';

/** On a payment page all messages are alerts, except on iOS, where they are toasts: `providers: [pageMessages]`. */
@Injectable()
class PageMessages extends NotificationService {
  protected readonly isForToasts: boolean = inject(Phone).isOnIos;
  override readonly toasts = inject(NotificationService, { skipSelf: true }).toasts;

  protected override show(toast: Toast): void {
    if (this.isForToasts) super.show(toast);
    else alert(toast.message);
  }
}

/** The cart shows alerts in every browser. */
@Injectable()
class CartMessages extends PageMessages {
  protected override readonly isForToasts = inject(Phone).isNativeShell;
}

export const pageMessages = { provide: NotificationService, useClass: PageMessages };
export const cartMessages = { provide: NotificationService, useClass: CartMessages };
