import { ChannelType } from '../../models/channel.model';
import { SubscriptionStep } from '../../services/subscriptions';

interface Look {
  /** The words on the button by type of channel: for members who can join, and for members who have joined. */
  readonly words: Partial<Record<number, readonly [join: string, leave: string]>>;
  /** What a tap does while the member's request to join waits for approval. Without it, no button shows then. */
  readonly waiting?: SubscriptionStep;
  /** Like `waiting`, for records that contradict themselves: a request waits, but the member is not marked as subscribed. */
  readonly unclear?: SubscriptionStep;
  /** The icon beside the words to join; a bell unless given. */
  readonly icon?: string;
  /** Leaving lowers the member's number of channels at once. */
  readonly countsDown?: true;
}

const { community, store } = ChannelType;
const words = {
  [community]: ['Join Community', 'Leave Community'],
  [store]: ['Follow', 'Following'],
} as const;
const inSearch = { ...words, [store]: ['Follow', 'UnFollow'] } as const;
const follow = ['Follow', 'Followed'] as const;
const subscribe = ['Subscribe', 'Unsubscribe'] as const;

/** The places where the button stands, and how it differs there. */
const looks = {
  list: { words, waiting: 'withdraw' },
  page: { words, waiting: 'withdraw', unclear: 'withdraw' },
  foundChannel: { words: inSearch, waiting: 'withdraw', unclear: 'join' },
  /** A channel among the posts that a search has found. */
  hit: { words: inSearch, waiting: 'withdraw', unclear: 'withdraw' },
  live: { words: { [community]: follow, [store]: follow }, icon: 'add' },
  /** One of several small tiles in a row. */
  tile: { words },
  interest: {
    words: { [community]: subscribe, [store]: subscribe },
    waiting: 'leave',
    unclear: 'join',
    countsDown: true,
  },
} satisfies Record<string, Look>;

export type SubscriptionLook = keyof typeof looks;
export const subscriptionLooks: Record<SubscriptionLook, Look> = looks;
