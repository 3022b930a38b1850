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

/** A channel as any list or page knows it. Hits of the search have their ids as text. */
export type Subscribable = Membership & { readonly id: string | number };

/** What a member can do about a channel. Where the owner approves new members, joining only asks, and the request waits. */
export type SubscriptionStep = 'join' | 'leave' | 'withdraw';

const operations = {
  join: 'subscribeChannel',
  leave: 'unSubscribeChannel',
  withdraw: 'CancelPendingApproval',
} as const;

/**
 * How the member stands to each channel. The same one shows on many screens: all of them load it with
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

  /** For requests that bring channels. */
  renewed<Loaded extends { readonly data: readonly Subscribable[] | null }>(): MonoTypeOperatorFunction<Loaded> {
    return this.state.renewedBy(({ data }) => (data ?? []).map((channel) => [channel.id, membershipOf(channel)]));
  }

  /**
   * Fails when the back end refuses. A tap too many counts only once. Leaving lowers the member's number of channels only
   * where asked to: elsewhere it comes right with the next record of the member.
   */
  async take(step: SubscriptionStep, channel: Subscribable, countsDown = false): Promise<void> {
    const channelID = Number(channel.id);
    const body = { channelID, memberID: this.authentication.memberID };
    try {
      // The member reads the general words, whatever the back end says.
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

  /** The member has read that nobody knows, and then sees how it is. */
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

/** An open channel keeps the status. */
function left({ numOfSubscribers = 0, subscriptionApprovalRequired }: Membership): Membership {
  return {
    isSubscribed: false,
    numOfSubscribers: Math.max(numOfSubscribers - 1, 0),
    ...(subscriptionApprovalRequired && { subscriptionStatusID: SubscriptionStatus.none }),
  };
}
