import { ChannelType } from '../../models/channel.model';
import { SubscriptionStep } from '../../services/subscriptions';

interface Look {
  /** By the type of the channel: to join, and for who has joined. */
  readonly words: Partial<Record<number, readonly [join: string, leave: string]>>;
  /** What the button does while a request waits. Without it, there is none. */
  readonly waiting?: SubscriptionStep;
  /** The same for a record that contradicts itself: a request waits, but of somebody who has not asked to join. */
  readonly unclear?: SubscriptionStep;
  /** Beside the word to join; usually a bell. */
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

/** What the button differs in between the places where it stands. */
const looks = {
  list: { words, waiting: 'withdraw' },
  page: { words, waiting: 'withdraw', unclear: 'withdraw' },
  foundChannel: { words: inSearch, waiting: 'withdraw', unclear: 'join' },
  /** Found among posts. */
  hit: { words: inSearch, waiting: 'withdraw', unclear: 'withdraw' },
  live: { words: { [community]: follow, [store]: follow }, icon: 'add' },
  /** Among others, side by side. */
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
