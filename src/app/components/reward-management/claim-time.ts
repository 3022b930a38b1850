/** Seconds in which a new member can earn the reward. */
const A_DAY = 86_400;

/** Seconds that are left of that day, below 0 when it is over. Not a number when nobody knows when the account was created. */
export function secondsToClaim(dateCreated: string | undefined, now = Date.now()): number {
  return seconds(Date.parse(dateCreated ?? '')) + A_DAY - seconds(now);
}

function seconds(milliseconds: number): number {
  return Math.floor(milliseconds / 1000);
}
