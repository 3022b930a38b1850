import { inject, Service } from '@angular/core';
import { firstValueFrom, Observable } from 'rxjs';

import { Refusal } from '../helpers/accepted';
import { ChannelModel, ChannelSubscription, SubscriptionStatus } from '../models/channel.model';
import { Reply } from '../models/reply.model';
import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';

type Subscribable = Partial<
  Pick<ChannelModel, 'isSubscribed' | 'numOfSubscribers' | 'subscriptionApprovalRequired' | 'subscriptionStatusID'>
>;

/**
 * Lets the member join and leave channels. Each answers what has changed on the channel's record:
 * `Object.assign(channel, await this.subscriptions.join(channel.id, channel))`, and fails when the back end refuses.
 */
@Service()
export class Subscriptions {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /** Where the owner approves new members, the request waits. */
  async join(channelID: number, channel: Subscribable): Promise<Subscribable> {
    await this.send(channelID, (body) => this.api.subscribeChannel(body));
    this.authentication.changeMember(({ memberInfo }) => {
      if (memberInfo) memberInfo.numOfSubscribedChannels++;
    });
    return {
      isSubscribed: true,
      numOfSubscribers: (channel.numOfSubscribers ?? 0) + 1,
      subscriptionStatusID: channel.subscriptionApprovalRequired
        ? SubscriptionStatus.pending
        : SubscriptionStatus.subscribed,
    };
  }

  async leave(channelID: number, channel: Subscribable): Promise<Subscribable> {
    await this.send(channelID, (body) => this.api.unSubscribeChannel(body));
    return left(channel);
  }

  /** Takes back a request that still waits. */
  async withdraw(channelID: number, channel: Subscribable): Promise<Subscribable> {
    await this.send(channelID, (body) => this.api.CancelPendingApproval(body));
    return left(channel);
  }

  private async send(channelID: number, operation: (body: ChannelSubscription) => Observable<Reply>): Promise<void> {
    const { status } = await firstValueFrom(operation({ channelID, memberID: this.authentication.memberID }));
    // The member reads the general words, whatever the back end says.
    if (status !== 'success') throw new Refusal('');
  }
}

function left({ numOfSubscribers = 0, subscriptionApprovalRequired }: Subscribable): Subscribable {
  return {
    isSubscribed: false,
    numOfSubscribers: Math.max(numOfSubscribers - 1, 0),
    ...(subscriptionApprovalRequired && { subscriptionStatusID: SubscriptionStatus.none }),
  };
}
