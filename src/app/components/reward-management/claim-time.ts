/** Seconds in which a new member can earn the reward. */
const A_DAY = 86_400;

/** Seconds that are left of it, below 0 when it is over. Not a number when nobody knows when the account was created. */
export function secondsToClaim(dateCreated: string | undefined, now = Date.now()): number {
  return seconds(Date.parse(dateCreated ?? '')) + A_DAY - seconds(now);
}

/** A time span as "01:02:05", however many hours it has. */
export function secondsToHHMMSS(totalSeconds: number): string {
  return [totalSeconds / 3600, (totalSeconds / 60) % 60, totalSeconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');
}

function seconds(milliseconds: number): number {
  return Math.floor(milliseconds / 1000);
}
