import { Component, computed, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { ChannelType, SubscriptionStatus } from '../../models/channel.model';
import { oneAtATime } from '../../services/one-at-a-time';
import { Subscribable, Subscriptions, SubscriptionStep } from '../../services/subscriptions';
import { SubscriptionLook, subscriptionLooks } from './subscription-looks';

/** Lets the member join or leave a channel, or take back the request to join it. */
@Component({
  selector: 'app-subscription-button',
  imports: [IconDirective, IonButton],
  template: `
    @for (step of steps(); track step) {
      <ion-button
        [class]="step"
        [fill]="step === 'join' ? 'solid' : 'outline'"
        [disabled]="sending.running()"
        (click)="take(step)"
      >
        <ion-icon slot="start" [name]="icons()[step]" />
        {{ words()[step] }}
      </ion-button>
    }
  `,
  styleUrl: './subscription-button.component.scss',
  host: { '[class]': 'look()' },
})
export class SubscriptionButtonComponent {
  readonly channel = input.required<Subscribable>();
  readonly look = input.required<SubscriptionLook>();
  /** The type of the channel, which decides the words on the button. Where it has no words for a type, no button shows. */
  readonly type = input<number>(ChannelType.community);
  /** Asks before the member leaves. */
  readonly isSure = input(() => Promise.resolve(true));

  private readonly subscriptions = inject(Subscriptions);

  protected readonly sending = oneAtATime();
  protected readonly icons = computed(() => ({
    join: subscriptionLooks[this.look()].icon ?? 'notifications',
    leave: 'check',
    withdraw: 'close',
  }));
  protected readonly words = computed(() => {
    const [join = '', leave = ''] = subscriptionLooks[this.look()].words[this.type()] ?? [];
    return { join, leave, withdraw: 'Pending Approval' };
  });
  /** At most one step. As a list, so that `@for` draws a new button for each: a double tap on "Join" must not hit "Leave". */
  protected readonly steps = computed(() => {
    const step = nextStep(this.subscriptions.latest(this.channel()), this.look());
    return step && this.words()[step] ? [step] : [];
  });

  protected take(step: SubscriptionStep): void {
    void this.sending.run(async () => {
      if (step === 'leave' && !(await this.isSure()())) return;
      await this.subscriptions.take(step, this.channel(), subscriptionLooks[this.look()].countsDown);
    });
  }
}

export function nextStep(channel: Subscribable, look: SubscriptionLook): SubscriptionStep | undefined {
  const { isSubscribed, subscriptionStatusID } = channel;
  const { waiting, unclear } = subscriptionLooks[look];
  if (subscriptionStatusID === SubscriptionStatus.pending) return isSubscribed ? waiting : unclear;
  return isSubscribed ? 'leave' : 'join';
}
