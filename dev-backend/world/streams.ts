import { findSession } from './live-sessions.ts';

/**
 * How the media server offers a live stream: in files for HLS, with a smaller picture besides or not, for DASH, or as one
 * film; or by WebRTC alone.
 */
export type Offer = 'adaptive' | 'plain' | 'dash' | 'file' | 'webrtc' | 'nothing';

const offers = new Map<string, Offer>([
  ['stream-850002', 'plain'],
  ['stream-850003', 'webrtc'],
]);

/** After so many seconds; until then there is nothing. */
export function offerStream(id: string, offer: Offer, after = 0): void {
  offers.set(id, after ? 'nothing' : offer);
  if (after) setTimeout(() => offers.set(id, offer), after * 1000);
}

export function offerOf(id: string): Offer {
  return findSession(id)?.mode === 'Live' ? (offers.get(id) ?? 'adaptive') : 'nothing';
}
