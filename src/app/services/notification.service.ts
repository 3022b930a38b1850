import { inject, Service, signal } from '@angular/core';

import { Refusal } from '../helpers/accepted';
import { Phone } from '../native/phone';
import { NativeEventService } from './native-event.service';
import { Offline, UnknownOutcome } from './rest-client';
import { Session } from './session';

export interface Toast {
  readonly kind: 'success' | 'error' | 'info' | 'warning';
  readonly message: string;
}

/** Milliseconds for which a toast shows on the page. */
const TIME_TO_READ = 3000;

/** Short messages to the member. On a device all kinds look the same. */
@Service()
export class NotificationService {
  private readonly nativeEvents = inject(NativeEventService);
  private readonly phone = inject(Phone);

  /** Those on the page now, the newest last. */
  readonly toasts = signal<readonly Toast[]>([]);

  constructor() {
    inject(Session).ended.subscribe(() => this.toasts.set([]));
  }

  showSuccess(message: string): void {
    this.show({ kind: 'success', message });
  }

  showError(message: string): void {
    this.show({ kind: 'error', message });
  }

  showInfo(message: string): void {
    this.show({ kind: 'info', message });
  }

  showWarning(message: string): void {
    this.show({ kind: 'warning', message });
  }

  /** Says why something has failed: in the back end's words when it has refused, else in general ones. */
  showFailure(failure?: unknown): void {
    if (failure instanceof Refusal && failure.message) {
      this.show(failure);
    } else if (failure instanceof Offline) {
      this.showWarning(failure.message);
    } else if (failure instanceof UnknownOutcome) {
      this.showWarning('There was no answer. Please check whether it has worked before you try again.');
    } else {
      this.showError('Oops: Something went wrong. Please try again or contact support.');
    }
  }

  protected show({ kind, message }: Toast): void {
    if (this.nativeEvents.isNativeShell) {
      this.phone.showToast({ message, duration: 2000, position: 'top' });
      return;
    }
    const toast = { kind, message };
    // The same once more only stays longer.
    this.toasts.update((toasts) => [...toasts.filter((shown) => shown.message !== message), toast]);
    setTimeout(() => this.toasts.update((toasts) => toasts.filter((shown) => shown !== toast)), TIME_TO_READ);
  }
}
