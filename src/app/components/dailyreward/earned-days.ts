import { DailyReward } from '../../models/reward.model';

/**
 * How many days in a row the member has earned. On the day of a claim the back end marks that day as rewarded; later it only
 * marks the next one, which can be claimed. Without any mark, the number stays as it was.
 */
export function earnedDays(days: readonly DailyReward[], before: number): number {
  const credited = days.find(({ isCoinRewarded }) => isCoinRewarded);
  const active = days.find(({ isActive }) => isActive);
  if (credited) return credited.rowNum;
  return active ? active.rowNum - 1 : before;
}

export function iconOf(day: number, earned: number): 'star-gray' | 'star' | 'trophy' {
  if (day > earned) return 'star-gray';
  return day === 7 ? 'trophy' : 'star';
}
