import { findSession } from './live-sessions.ts';

/**
 * How the media server offers a live stream: for HLS ("plain", or "adaptive" with a smaller picture, too), for DASH, as one film
 * ("file"), or only by WebRTC.
 */
export type Offer = 'adaptive' | 'plain' | 'dash' | 'file' | 'webrtc' | 'nothing';

const offers = new Map<string, Offer>([
  ['stream-850002', 'plain'],
  ['stream-850003', 'webrtc'],
]);

/** Changes the offer after this number of seconds. Until then there is no stream. */
export function offerStream(id: string, offer: Offer, after = 0): void {
  offers.set(id, after ? 'nothing' : offer);
  if (after) setTimeout(() => offers.set(id, offer), after * 1000);
}

export function offerOf(id: string): Offer {
  return findSession(id)?.mode === 'Live' ? (offers.get(id) ?? 'adaptive') : 'nothing';
}
