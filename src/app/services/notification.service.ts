import { inject, Service } from '@angular/core';
import { ToastController } from '@ionic/angular';

import { Phone } from '../native/phone';
import { NativeEventService } from './native-event.service';

type Kind = 'success' | 'error' | 'info' | 'warning';

/** Short messages to the member. On a device all kinds look the same. */
@Service()
export class NotificationService {
  private readonly nativeEvents = inject(NativeEventService);
  private readonly phone = inject(Phone);
  private readonly toasts = inject(ToastController);

  showSuccess(message: string): void {
    this.show('success', message);
  }

  showError(message: string): void {
    this.show('error', message);
  }

  showInfo(message: string): void {
    this.show('info', message);
  }

  showWarning(message: string): void {
    this.show('warning', message);
  }

  /** For a request that got no answer to show. */
  showFailure(): void {
    this.showError('Oops: Something went wrong. Please try again or contact support.');
  }

  private show(kind: Kind, message: string): void {
    if (this.nativeEvents.isNativeShell) this.phone.showToast({ message, duration: 2000, position: 'center' });
    else void this.showOnPage(kind, message);
  }

  private async showOnPage(kind: Kind, message: string): Promise<void> {
    const toast = await this.toasts.create({ message, duration: 3000, position: 'top', cssClass: `toast-${kind}` });
    await toast.present();
  }
}
