/** What has been collected of a goal, and how many per cent of it: with all decimals, and never more than 100. */
export function raised(goal: number | string, collected = 0) {
  if (!(Number(goal) > 0 && collected > 0)) return { totalCollected: 0, progress: 0 };
  return { totalCollected: collected, progress: Math.min((collected * 100) / Number(goal), 100) };
}
