import { nextStep } from './subscription-button.component';
import { SubscriptionLook } from './subscription-looks';

it.each<{ isSubscribed: boolean; status: 0 | 1 | 2; steps: Record<SubscriptionLook, string | undefined>; why: string }>(
  [
    { isSubscribed: false, status: 0, steps: everywhere('join'), why: 'a stranger' },
    { isSubscribed: false, status: 2, steps: everywhere('join'), why: 'who has left an open channel' },
    { isSubscribed: true, status: 2, steps: everywhere('leave'), why: 'who has joined' },
    {
      isSubscribed: true,
      status: 1,
      steps: { ...everywhere('withdraw'), live: undefined, tile: undefined, interest: 'leave' },
      why: 'a request that waits',
    },
    {
      isSubscribed: false,
      status: 1,
      steps: {
        ...everywhere('withdraw'),
        list: undefined,
        live: undefined,
        tile: undefined,
        foundChannel: 'join',
        interest: 'join',
      },
      why: 'a record that contradicts itself',
    },
  ],
)('offers each place its step: $why', ({ isSubscribed, status: subscriptionStatusID, steps }) => {
  for (const [look, step] of Object.entries(steps)) {
    expect(nextStep({ id: 7, isSubscribed, subscriptionStatusID }, look as SubscriptionLook), look).toBe(step);
  }
});

function everywhere(step: string): Record<SubscriptionLook, string | undefined> {
  return { list: step, page: step, foundChannel: step, hit: step, live: step, tile: step, interest: step };
}
