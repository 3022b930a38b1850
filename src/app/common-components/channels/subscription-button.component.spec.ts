/*
 * Checks `nextStep` as a table: each row is a state of membership with the step that each look of
 * the button should offer, where undefined means no button. Status 1 is the pending one, and only
 * there do the looks differ.
 */
import { nextStep } from './subscription-button.component';
import { SubscriptionLook } from './subscription-looks';

it.each<{ isSubscribed: boolean; status: 0 | 1 | 2; steps: Record<SubscriptionLook, string | undefined>; why: string }>(
  [
    { isSubscribed: false, status: 0, steps: everywhere('join'), why: 'the member has never joined' },
    { isSubscribed: false, status: 2, steps: everywhere('join'), why: 'the member has left an open channel' },
    { isSubscribed: true, status: 2, steps: everywhere('leave'), why: 'the member has joined' },
    {
      isSubscribed: true,
      status: 1,
      steps: { ...everywhere('withdraw'), live: undefined, tile: undefined, interest: 'leave' },
      why: 'the request to join waits for approval',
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
      why: 'the record contradicts itself',
    },
  ],
)('offers the right step in each place: $why', ({ isSubscribed, status: subscriptionStatusID, steps }) => {
  for (const [look, step] of Object.entries(steps)) {
    // The look is passed as the message, so that a failure names the place among the seven checked
    // in one test.
    expect(nextStep({ id: 7, isSubscribed, subscriptionStatusID }, look as SubscriptionLook), look).toBe(step);
  }
});

/**
 * The return type makes a newly added look fail to compile until it is listed here, too.
 */
function everywhere(step: string): Record<SubscriptionLook, string | undefined> {
  return { list: step, page: step, foundChannel: step, hit: step, live: step, tile: step, interest: step };
}
