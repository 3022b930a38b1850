/*
 * Pins down what `subscriptionStep` offers for pairs of `isSubscribed` and `subscriptionStatusID`,
 * first with its second argument false, as among channels, then with true, as among posts. The two
 * answers differ only in the last row, false with 1: 'join' among channels, 'withdraw' among
 * posts.
 */
import { subscriptionStep } from './found-channel.component';

it.each([
  { isSubscribed: false, status: 0, channels: 'join', posts: 'join', why: 'a stranger' },
  { isSubscribed: true, status: 2, channels: 'leave', posts: 'leave', why: 'a subscriber' },
  { isSubscribed: true, status: 1, channels: 'withdraw', posts: 'withdraw', why: 'a request that waits' },
  { isSubscribed: false, status: 2, channels: 'join', posts: 'join', why: 'who has left an open channel' },
  { isSubscribed: false, status: 1, channels: 'join', posts: 'withdraw', why: 'records that contradict themselves' },
] as const)('offers to $channels among channels, to $posts among posts: $why', (given) => {
  const channel = { isSubscribed: given.isSubscribed, subscriptionStatusID: given.status };
  expect(subscriptionStep(channel, false)).toBe(given.channels);
  expect(subscriptionStep(channel, true)).toBe(given.posts);
});
