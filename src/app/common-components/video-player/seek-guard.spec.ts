/*
 * Plays jumps against a guard that has seen the film at 30 and checks where the last one lands.
 * Each round asks for a landing first and then reports the jump as still running, as a browser
 * would.
 */
import { SeekGuard } from './seek-guard';

it.each([
  { jumps: [60], lands: 30, why: 'nobody skips ahead' },
  { jumps: [35, 40, 60], lands: 30, why: 'not in steps either' },
  { jumps: [10], lands: 10, why: 'going back is free' },
  { jumps: [10, 20], lands: 10, why: 'and from there the way ahead is closed again' },
])('a jump from 30 to $jumps ends at $lands: $why', ({ jumps, lands }) => {
  const guard = new SeekGuard();
  guard.follow({ currentTime: 30, readyState: 4, seeking: false });
  // With `readyState` 0 this report is ignored, so 30 stays the place reached.
  guard.follow({ currentTime: 0, readyState: 0, seeking: false });
  const landings = jumps.map((target) => {
    const landing = guard.landing(target);
    // Browsers report the place of a jump before it has ended.
    guard.follow({ currentTime: target, readyState: 1, seeking: true });
    return landing;
  });
  expect(landings.at(-1)).toBe(lands);
});
