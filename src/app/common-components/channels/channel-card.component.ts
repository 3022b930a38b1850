import { Component, computed, inject, input } from '@angular/core';

import { environment } from '../../../environments/environment';
import { ChannelModel, ChannelType } from '../../models/channel.model';
import { Screens } from '../../services/screens';
import { Subscriptions } from '../../services/subscriptions';
import { PictureComponent } from '../picture.component';
import { SubscriptionButtonComponent } from './subscription-button.component';

/** A channel in a list. The card stays there when the member joins or leaves the channel. */
@Component({
  selector: 'app-channel-card',
  host: { class: 'panel' },
  imports: [PictureComponent, SubscriptionButtonComponent],
  templateUrl: './channel-card.component.html',
  styleUrl: './channel-card.component.scss',
})
export class ChannelCardComponent {
  readonly channel = input.required<ChannelModel>();
  /** The type of the channels in the list. It decides the words on the button, even if the channel is of another type. */
  readonly type = input.required<ChannelType>();

  private readonly screens = inject(Screens);
  private readonly subscriptions = inject(Subscriptions);

  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly latest = computed(() => this.subscriptions.latest(this.channel()));

  protected gotoChannelHome(): void {
    const { id, communityTypeID } = this.channel();
    this.screens.channel(id, communityTypeID);
  }
}
