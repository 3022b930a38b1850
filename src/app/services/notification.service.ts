import { inject, Service, signal } from '@angular/core';

import { Refusal } from '../helpers/accepted';
import { MemberSession } from './member-session';
import { NativeEventService } from './native-event.service';
import { Offline, UnknownOutcome } from './rest-client';

export interface Toast {
  /** On a device, all toasts look the same ("on-device"), except for a "hint" at the foot of the screen. */
  readonly kind: 'success' | 'error' | 'info' | 'warning' | 'on-device' | 'hint';
  readonly message: string;
}

/** Milliseconds for which a toast shows, in a browser and on a device. */
const TIME_IN_BROWSER = 3000;
const TIME_ON_DEVICE = 2000;

/** Milliseconds that it takes to read one character. Long messages, for instance about payments, show longer. */
const TIME_TO_READ = 30;

/** Short messages to the member. `app-notices` draws them. */
@Service()
export class NotificationService {
  private readonly nativeEvents = inject(NativeEventService);

  /** The toasts that are shown, the newest last. */
  readonly toasts = signal<readonly Toast[]>([]);

  constructor() {
    inject(MemberSession).ended.subscribe(() => this.toasts.set([]));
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

  /** Explains what the phone's own buttons do. */
  showHint(message: string): void {
    this.add({ kind: 'hint', message }, TIME_ON_DEVICE);
  }

  protected show({ kind, message }: Toast): void {
    if (this.nativeEvents.isNativeShell) this.add({ kind: 'on-device', message }, TIME_ON_DEVICE);
    else this.add({ kind, message }, TIME_IN_BROWSER);
  }

  private add(toast: Toast, time: number): void {
    // If the same message is shown already, it only stays longer.
    this.toasts.update((toasts) => [...toasts.filter(({ message }) => message !== toast.message), toast]);
    const hide = () => this.toasts.update((toasts) => toasts.filter((shown) => shown !== toast));
    setTimeout(hide, Math.max(time, toast.message.length * TIME_TO_READ));
  }
}
