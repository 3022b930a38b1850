/*
 * Shows one channel of an interest together with its subscription state. The parent hands in the
 * channel, and the state comes from the shared `Subscriptions` service, so this component emits
 * nothing and keeps no copy.
 */
import { Component, computed, inject, input } from '@angular/core';

import { environment } from '../../../../environments/environment';
import { SubscriptionButtonComponent } from '../../../common-components/channels/subscription-button.component';
import { PictureComponent } from '../../../common-components/picture.component';
import { InterestChannel } from '../../../models/interests.model';
import { Subscriptions } from '../../../services/subscriptions';

@Component({
  selector: 'app-interest-channel',
  imports: [PictureComponent, SubscriptionButtonComponent],
  templateUrl: './interest-channel.component.html',
  styleUrl: './interest-channel.component.scss',
})
export class InterestChannelComponent {
  readonly channel = input.required<InterestChannel>();

  private readonly subscriptions = inject(Subscriptions);

  protected readonly defaultLogo = environment.defaultLogo;
  /**
   * Computed from the input, so it follows when the parent hands in another channel for the same
   * row.
   */
  protected readonly latest = computed(() => this.subscriptions.latest(this.channel()));
}
