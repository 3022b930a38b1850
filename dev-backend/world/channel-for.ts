/*
 * Merges a channel's stored record with figures worked out on each call and with one member's own
 * standing towards it. Nothing is written back, so a new post, review or subscription shows up on
 * the next call.
 */
import { type ChannelModel, SubscriptionStatus } from '../../src/app/models/channel.model.ts';
import type { Account } from './accounts.ts';
import type { Channel } from './channels.ts';
import { isChannelMuted } from './hidden.ts';
import { posts } from './posts.ts';
import { reviewsOf } from './reviews.ts';

/** A channel as the member sees it. */
export function channelFor({ record, followers, subscribers }: Channel, { user }: Account): ChannelModel {
  const memberID = user.memberInfo.id;
  const published = posts.filter((post) => post.record.authorID === record.id);
  const ratings = reviewsOf({ channel_id: record.id }).map(({ rating }) => rating);
  const subscriptionStatusID = subscribers.get(memberID) ?? SubscriptionStatus.none;
  // The computed fields follow the spread, so they win over equal names in the record. Ratings 4
  // and 5 give 4.5. An empty list must skip the reduce, which has no start value and would throw.
  return {
    ...record,
    numOfSubscribers: followers + subscribers.size,
    numOfPosts: published.length,
    numOfVideos: published.filter((post) => post.record.video).length,
    rating: ratings.length ? ratings.reduce((sum, rating) => sum + rating) / ratings.length : 0,
    isSubscribed: subscriptionStatusID !== SubscriptionStatus.none,
    subscriptionStatusID,
    blockedChannelID: isChannelMuted(memberID, record.id) ? record.id : 0,
  };
}
