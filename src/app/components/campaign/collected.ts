import { toCents } from '../../helpers/payments/to-cents';

/** What the donations come to, and how many per cent of the goal that is: with all decimals, and more than 100 beyond it. */
export function collected(donations: readonly (number | string)[], goal: number) {
  const totalCollected = toCents(donations.reduce((sum: number, amount) => sum + Number(amount), 0));
  return { totalCollected, progress: goal > 0 ? (totalCollected * 100) / goal : 0 };
}

const DAY = 86_400_000;

/** The nearest number of whole days, none when the end is past or can't be read. */
export function daysLeft(endTime: string, now = Date.now()): number {
  return Math.max(Math.round((Date.parse(endTime) - now) / DAY), 0) || 0;
}
