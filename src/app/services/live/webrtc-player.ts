import { Service } from '@angular/core';
import { defer, Observable, Subscription, switchMap, takeWhile, timer } from 'rxjs';

import { environment } from '../../../environments/environment';
import { keepTrying } from '../../helpers/keep-trying';
import { latePart } from '../../helpers/late-part';
import { startVideo } from './start-video';
import { StreamSettings } from './stream-settings';

/**
 * The last three end the connection: "missing" if it could not be made, "unreadable" if the browser can't play the stream, "gone"
 * if there is no such stream.
 */
export type ConnectionState = 'playing' | 'refused' | 'waiting' | 'missing' | 'unreadable' | 'gone';

const endings: ConnectionState[] = ['missing', 'unreadable', 'gone'];

/** Milliseconds after the end of a stream until the media server is asked whether it goes on. */
const ASK_AGAIN_AFTER = 3000;

/** Plays a stream directly from the media server, less than a second behind the camera. */
@Service()
export class WebRtcPlayer {
  /**
   * `signalling` is the address at which the media server tells about its streams. With `again`, it waits for a stream that is
   * not there yet. The same client is used all the time, since each client of webrtc_adaptor 2.16 leaves something in the memory.
   */
  play(video: HTMLVideoElement, signalling: string, streamId: string, viewer: StreamSettings, again: boolean) {
    return defer(() => latePart(() => import('@antmedia/webrtc_adaptor'))).pipe(
      keepTrying(),
      switchMap(
        ({ WebRTCAdaptor }) =>
          new Observable<ConnectionState>((subscriber) => {
            const pending = new Subscription();
            let isConnected = false;
            const askAgain = () => {
              subscriber.next('waiting');
              pending.add(timer(ASK_AGAIN_AFTER).subscribe(() => client.getStreamInfo(streamId)));
            };
            const events: Partial<Record<string, (report: { state?: string } | undefined) => void>> = {
              initialized: () => {
                isConnected = false;
                client.getStreamInfo(streamId);
              },
              streamInformation: () =>
                client.play(streamId, viewer.token, '', [], viewer.subscriberId, viewer.subscriberCode),
              play_started: () => pending.add(startVideo(video).subscribe((state) => subscriber.next(state))),
              play_finished: () => {
                if (isConnected || again) askAgain();
                else subscriber.next('missing');
              },
              ice_connection_state_changed: (report) => {
                isConnected ||= ['connected', 'completed'].includes(report?.state ?? '');
              },
            };
            const errors: Partial<Record<string, ConnectionState>> = {
              no_stream_exist: 'gone',
              notSetRemoteDescription: 'unreadable',
            };
            const client = new WebRTCAdaptor({
              websocketURL: signalling,
              peerconnection_config: { iceServers: [{ urls: environment.stunServer }] },
              sdp_constraints: { OfferToReceiveAudio: true, OfferToReceiveVideo: true },
              mediaConstraints: { audio: false, video: false },
              remoteVideoElement: video,
              isPlayMode: true,
              callback: (event: string, report?: { state?: string }) => events[event]?.(report),
              callbackError: (error: string) => {
                const state = errors[error];
                if (state === 'gone' && again) askAgain();
                else if (state) subscriber.next(state);
              },
            });
            return () => {
              pending.unsubscribe();
              // Otherwise webrtc_adaptor 2.16 would connect again after a pause.
              client.reconnectIfRequiredFlag = false;
              client.play = () => undefined;
              client.stop(streamId);
              client.closeWebSocket();
              video.srcObject = null;
            };
          }),
      ),
      takeWhile((state) => !endings.includes(state), true),
    );
  }
}
