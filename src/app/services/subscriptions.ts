import { inject, Service } from '@angular/core';
import { MonoTypeOperatorFunction } from 'rxjs';

import { accepted } from '../helpers/accepted';
import { keepTrying } from '../helpers/keep-trying';
import { ChannelModel, SubscriptionStatus } from '../models/channel.model';
import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';
import { LatestState } from './lists/latest-state';
import { oneRow } from './lists/loaded-list';
import { UnknownOutcome } from './rest-client';

type Membership = Partial<
  Pick<ChannelModel, 'isSubscribed' | 'numOfSubscribers' | 'subscriptionApprovalRequired' | 'subscriptionStatusID'>
>;

/** A channel in any list or on any page. In hits of the search, its id is a text. */
export type Subscribable = Membership & { readonly id: string | number };

/**
 * What a member can do with a channel. If its owner approves new members, "join" only sends a request, and "withdraw" takes that
 * back.
 */
export type SubscriptionStep = 'join' | 'leave' | 'withdraw';

const operations = {
  join: 'subscribeChannel',
  leave: 'unSubscribeChannel',
  withdraw: 'CancelPendingApproval',
} as const;

/**
 * The member's subscriptions to channels. The same channel is shown on many screens. So all load it with
 * `.pipe(subscriptions.renewed())`, and show `latest(channel)`.
 */
@Service()
export class Subscriptions {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly state = new LatestState<Membership>();

  latest<Channel extends Subscribable>(channel: Channel): Channel {
    return this.state.latest(channel);
  }

  /** For requests that load channels: other screens then show the newer state, too. */
  renewed<Loaded extends { readonly data: readonly Subscribable[] | null }>(): MonoTypeOperatorFunction<Loaded> {
    return this.state.renewedBy(({ data }) => (data ?? []).map((channel) => [channel.id, membershipOf(channel)]));
  }

  /**
   * Fails if the back end refuses. A second tap has no effect. With `countsDown`, leaving also lowers the member's number of
   * channels at once. Otherwise that is only right when the member's record is loaded again.
   */
  async take(step: SubscriptionStep, channel: Subscribable, countsDown = false): Promise<void> {
    const channelID = Number(channel.id);
    const body = { channelID, memberID: this.authentication.memberID };
    try {
      // The empty text makes the member read a general message instead of that of the back end.
      await this.state.tell(channelID, accepted(this.api[operations[step]](body), 'warning', ''));
    } catch (failure) {
      if (failure instanceof UnknownOutcome) this.askFor(channelID);
      throw failure;
    }
    const before = this.latest(channel);
    const isIn = before.isSubscribed ?? false;
    if (step === 'join' && isIn) return;
    if (step !== 'join' && !isIn && before.subscriptionStatusID !== SubscriptionStatus.pending) return;
    this.state.change(channelID, { ...membershipOf(before), ...(step === 'join' ? joined(before) : left(before)) });
    const added = step === 'join' ? 1 : countsDown ? -1 : 0;
    if (!added) return;
    this.authentication.changeMember(({ memberInfo }) => {
      if (memberInfo) memberInfo.numOfSubscribedChannels = Math.max(memberInfo.numOfSubscribedChannels + added, 0);
    });
  }

  /** A change got no answer, and the member has read so. This loads the channel, to show whether the change was carried out. */
  private askFor(channelID: number): void {
    this.api
      .GetChannelByID(channelID, this.authentication.memberID)
      .pipe(keepTrying(), oneRow(), this.renewed())
      .subscribe();
  }
}

function membershipOf(channel: Membership): Membership {
  const { isSubscribed, numOfSubscribers, subscriptionApprovalRequired, subscriptionStatusID } = channel;
  return { isSubscribed, numOfSubscribers, subscriptionApprovalRequired, subscriptionStatusID };
}

function joined({ numOfSubscribers = 0, subscriptionApprovalRequired }: Membership): Membership {
  return {
    isSubscribed: true,
    numOfSubscribers: numOfSubscribers + 1,
    subscriptionStatusID: subscriptionApprovalRequired ? SubscriptionStatus.pending : SubscriptionStatus.subscribed,
  };
}

/** The status of a channel that anybody can join stays as it is. */
function left({ numOfSubscribers = 0, subscriptionApprovalRequired }: Membership): Membership {
  return {
    isSubscribed: false,
    numOfSubscribers: Math.max(numOfSubscribers - 1, 0),
    ...(subscriptionApprovalRequired && { subscriptionStatusID: SubscriptionStatus.none }),
  };
}
