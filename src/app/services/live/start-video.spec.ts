/*
 * Checks when a refused video starts. The fake `play` rejects until an event that counts as a
 * touch is dispatched, and the emitted states are compared in order.
 */
import { startVideo } from './start-video';

it.each([
  { why: 'a tap', events: [new Event('click')] },
  { why: 'a key', events: [new KeyboardEvent('keydown', { key: 'a' })] },
  {
    why: 'the next key, since Escape is no touch for a browser',
    events: [new KeyboardEvent('keydown', { key: 'Escape' }), new KeyboardEvent('keydown', { key: 'a' })],
  },
])('a video that the browser has refused starts with $why', async ({ events }) => {
  let isTouched = false;
  const play = () => (isTouched ? Promise.resolve() : Promise.reject(new DOMException('', 'NotAllowedError')));
  const states: string[] = [];
  const starting = startVideo({ play } as HTMLVideoElement).subscribe((state) => states.push(state));
  onTestFinished(() => starting.unsubscribe());
  await vi.waitFor(() => expect(states).toEqual(['refused']));
  for (const event of events) {
    // Set before the dispatch, since the listener calls `play` while the event is being
    // dispatched.
    isTouched = !(event instanceof KeyboardEvent && event.key === 'Escape');
    document.dispatchEvent(event);
    // Lets a rejected try settle. Until then `exhaustMap` would ignore the key that follows
    // Escape.
    await Promise.resolve().then().then();
  }
  await vi.waitFor(() => expect(states).toEqual(['refused', 'playing']));
});
