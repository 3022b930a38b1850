import { Params } from '@angular/router';

/** How to request a live stream. The address of the screen can set this. */
export interface StreamSettings {
  /** The techniques, tried in turn. */
  readonly playOrder: readonly string[];
  /** The types of a recorded file, tried in turn. */
  readonly playTypes: readonly string[];
  /** The token that the media server asks viewers for. It may be empty. */
  readonly token: string;
  readonly subscriberId: string;
  readonly subscriberCode: string;
  /** Seconds behind the camera. */
  readonly targetLatency: number;
}

const allPlayTypes = ['mp4,webm', 'webm,mp4', 'mp4', 'webm', 'mov'];

export function readStreamSettings(query: Params): StreamSettings {
  const text = (name: string) => (query[name] as string | undefined) ?? '';
  const playType = text('playType');
  return {
    playOrder: (text('playOrder') || 'hls,webrtc').split(','),
    playTypes: (allPlayTypes.includes(playType) ? playType : 'mp4,webm').split(','),
    token: text('token'),
    subscriberId: text('subscriberId'),
    subscriberCode: text('subscriberCode'),
    targetLatency: Number(text('targetLatency')) || 3,
  };
}

/** The query of each request for a stream. */
export function viewerOf({ token, subscriberId, subscriberCode }: StreamSettings): string {
  return new URLSearchParams({ token, subscriberId, subscriberCode }).toString();
}

/** Logs why a stream doesn't play. The queries of addresses are left out, since they contain the viewer's token. */
export function reportStream(words: string, { code, message }: { code?: number; message?: string }): void {
  console.warn([words, message, code].filter(Boolean).join(' ').replace(/\?\S*/g, ''));
}
