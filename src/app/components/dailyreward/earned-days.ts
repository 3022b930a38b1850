import { DailyReward } from '../../models/reward.model';

/**
 * How many days of the run the member has earned. Of all days only the last one is marked, and only on the day itself;
 * later the next one tells, which can be claimed. Without either nothing has changed.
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
