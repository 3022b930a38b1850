const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** "05:07". Whole hours are left out: an hour and five seconds are "00:05". */
export function clockTime(seconds: number): string {
  return `${twoDigits((seconds / 60) % 60)}:${twoDigits(seconds % 60)}`;
}

/** "5:7" */
export function plainTime(seconds: number): string {
  return `${Math.floor(seconds / 60)}:${Math.floor(seconds % 60)}`;
}

/** "01:02:05" */
export function longTime(seconds: number): string {
  return `${twoDigits(seconds / 3600)}:${clockTime(seconds)}`;
}

/** How reports of a watched quiz count: 2.05 is two minutes and five seconds. */
export function reportedTime(seconds: number): number {
  return Number(`${Math.floor(seconds / 60)}.${twoDigits(seconds % 60)}`);
}
