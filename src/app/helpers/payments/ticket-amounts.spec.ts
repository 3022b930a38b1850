/*
 * Checks the totals shown for a number of tickets and the largest number a member may buy. Both
 * tables start from the same terms and change only what a case needs.
 */
import { mostTickets, ticketAmounts } from './ticket-amounts';

const terms = {
  ticketPrice: 700,
  ticketDiscount: 150,
  ticketDiscountOnQty: 3,
  remainingTickets: 5,
  ticketsLimitPerPerson: 0,
};

// With 3 tickets, 3 × 700 = 2100 less 3 × 150 = 450 leaves 1650. A threshold of 0 switches the
// discount off, even for 9 tickets. In the last row, 0.1 × 3 would show a floating-point tail
// without rounding.
it.each([
  {
    quantity: 2,
    change: {},
    total: '1400',
    discount: ' 0',
    payable: '1400',
    why: 'below the quantity that is reduced',
  },
  { quantity: 3, change: {}, total: '2100', discount: '450', payable: '1650', why: 'the discount is on each ticket' },
  {
    quantity: 1,
    change: { ticketDiscountOnQty: 1 },
    total: '700',
    discount: '150',
    payable: '550',
    why: 'reduced from the first on',
  },
  {
    quantity: 9,
    change: { ticketDiscountOnQty: 0 },
    total: '6300',
    discount: ' 0',
    payable: '6300',
    why: 'no discount at all',
  },
  {
    quantity: 3,
    change: { ticketPrice: 0.1, ticketDiscount: 0.02 },
    total: '0.3',
    discount: '0.06',
    payable: '0.24',
    why: 'no tails',
  },
])('$quantity tickets cost $payable: $why', ({ quantity, change, total, discount, payable }) => {
  expect(ticketAmounts({ ...terms, ...change }, quantity)).toMatchObject({ total, discount, payable });
});

// The smaller of stock and limit wins, except that a limit of 0 leaves the stock of 5 as the
// bound.
it.each([
  { remainingTickets: 5, ticketsLimitPerPerson: 0, most: 5, why: '0 is no limit' },
  { remainingTickets: 5, ticketsLimitPerPerson: 4, most: 4, why: 'the limit' },
  { remainingTickets: 2, ticketsLimitPerPerson: 4, most: 2, why: 'what is left' },
])('sells $most of $remainingTickets tickets: $why', ({ most, ...change }) => {
  expect(mostTickets({ ...terms, ...change })).toBe(most);
});
