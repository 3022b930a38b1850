import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';

import { environment } from '../../../environments/environment';
import { PushPayload } from '../../models/push-payload.model';
import { Links } from '../../services/links';

/** Milliseconds. */
const TIME_TO_READ = 5000;
/** As long as the animation. */
const TIME_TO_LEAVE = 1000;

/** A push message that arrived while the app is in front. It leaves by itself; a tap opens what it is about. */
@Component({
  selector: 'app-in-app-push-notification-modal',
  template: `
    <button type="button" (click)="goto()">
      <img [src]="image" alt="" />
      <span>
        <strong>{{ data().title }}</strong>
        <span class="clamped">{{ data().message }}</span>
      </span>
    </button>
  `,
  styleUrl: './in-app-push-notification-modal.component.scss',
  host: { role: 'alert', '[class.leaving]': 'isLeaving()' },
})
export class InAppPushNotificationModalComponent {
  readonly data = input.required<PushPayload>();
  readonly closed = output();

  private readonly links = inject(Links);

  protected readonly image = environment.defaultLogo;
  protected readonly isLeaving = signal(false);

  constructor() {
    const timers = [
      setTimeout(() => this.isLeaving.set(true), TIME_TO_READ),
      setTimeout(() => this.closed.emit(), TIME_TO_READ + TIME_TO_LEAVE),
    ];
    inject(DestroyRef).onDestroy(() => timers.forEach(clearTimeout));
  }

  protected goto(): void {
    // A message that opens nothing stays to be read.
    if (this.links.routing(this.data().action_url)) this.closed.emit();
  }
}
