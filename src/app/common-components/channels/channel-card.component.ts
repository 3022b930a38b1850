import { Component, computed, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { ChannelModel, ChannelType, SubscriptionStatus } from '../../models/channel.model';
import { Screens } from '../../services/screens';
import { Subscriptions } from '../../services/subscriptions';
import { PictureComponent } from '../picture.component';

/** What the member can do about a channel: the name of the step in `Subscriptions`. */
type Step = 'join' | 'leave' | 'withdraw';

const communityLabels = { join: 'Join Community', leave: 'Leave Community', withdraw: 'Pending Approval' };
const storeLabels = { join: 'Follow', leave: 'Following', withdraw: 'Pending Approval' };

/** A channel in a list, which keeps it when the member joins or leaves. */
@Component({
  selector: 'app-channel-card',
  imports: [IonButton, PictureComponent],
  templateUrl: './channel-card.component.html',
  styleUrl: './channel-card.component.scss',
})
export class ChannelCardComponent {
  readonly channel = input.required<ChannelModel>();
  /** The type of the list words the button, whatever the channel is. */
  readonly type = input.required<ChannelType>();
  readonly list = input.required<{ change: (change: (row: ChannelModel) => ChannelModel) => void }>();

  private readonly screens = inject(Screens);
  private readonly subscriptions = inject(Subscriptions);

  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly labels = computed(() => (this.type() === ChannelType.store ? storeLabels : communityLabels));
  protected readonly step = computed((): Step | undefined => {
    const { isSubscribed, subscriptionStatusID } = this.channel();
    if (subscriptionStatusID === SubscriptionStatus.pending) return isSubscribed ? 'withdraw' : undefined;
    return isSubscribed ? 'leave' : 'join';
  });
  protected readonly sending = oneAtATime();

  protected gotoChannelHome(): void {
    const { id, communityTypeID } = this.channel();
    this.screens.channel(id, communityTypeID);
  }

  protected take(step: Step): void {
    const list = this.list();
    const channel = this.channel();
    void this.sending.run(async () => {
      const changed = await this.subscriptions[step](channel.id, channel);
      list.change((row) => (row.id === channel.id ? { ...row, ...changed } : row));
    });
  }
}
