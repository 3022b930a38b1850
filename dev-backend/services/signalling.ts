/*
 * Lets a viewer watch a looping film by WebRTC, arranged in small JSON messages over a WebSocket.
 * Matching upgrades of the HTTP server go to `talk`, which keeps the current stream of that socket
 * in `sending`. On `play` the server makes the offer and sends it as `takeConfiguration`; the
 * viewer answers with a message of the same name and adds its candidates. The film starts once the
 * connection is up.
 */
import type { Server } from 'node:http';
import { join } from 'node:path';

import type { RTCPeerConnection } from 'werift';
import { type WebSocket, WebSocketServer } from 'ws';

import { offerOf } from '../world/streams.ts';

export const signallingPath = '/services/media-server/signalling';

const film = join(import.meta.dirname, '../media/videos/show.webm');

interface Command {
  readonly command: string;
  readonly streamId: string;
  readonly sdp?: string;
  readonly candidate?: string;
  readonly label?: number;
}

/** Sends streams by WebRTC. The connection is arranged over a socket. */
export function openSignalling(server: Server): void {
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    // `request.url` still has its query, hence the comparison by prefix. Upgrades for other paths
    // are left alone, so that another listener can take them.
    if (request.url?.startsWith(signallingPath)) sockets.handleUpgrade(request, socket, head, talk);
  });
}

function talk(viewer: WebSocket): void {
  // Empty until `sendFilm` has resolved. Until then `stop`, an answer or a candidate does nothing.
  let sending: { connection: RTCPeerConnection; end: () => void } | undefined;
  const say = (message: object) => viewer.send(JSON.stringify(message));

  const answers: Record<string, (command: Command) => unknown> = {
    ping: () => say({ command: 'pong' }),
    getStreamInfo: ({ streamId }) =>
      offerOf(streamId) === 'webrtc'
        ? say({ command: 'streamInformation', streamId, streamInfo: [] })
        : say({ command: 'error', definition: 'no_stream_exist', streamId }),
    play: async ({ streamId }) => {
      const notify = (definition: string) => say({ command: 'notification', definition, streamId });
      sending = await sendFilm(() => notify('play_started'));
      // The desk can end the stream at any time.
      const watching = setInterval(() => {
        // Clearing the timer before the notification makes sure that the end is reported once by
        // this timer.
        if (offerOf(streamId) === 'webrtc') return;
        clearInterval(watching);
        sending?.end();
        notify('play_finished');
      }, 500);
      viewer.on('close', () => clearInterval(watching));
      const { sdp, type } = sending.connection.localDescription ?? {};
      say({ command: 'takeConfiguration', streamId, type, sdp });
    },
    takeConfiguration: ({ sdp = '' }) => sending?.connection.setRemoteDescription({ type: 'answer', sdp }),
    takeCandidate: ({ candidate = '', label = 0 }) =>
      sending?.connection.addIceCandidate({ candidate, sdpMLineIndex: label }),
    stop: () => sending?.end(),
  };
  viewer.on('message', (data: Buffer) => {
    const command = JSON.parse(data.toString()) as Command;
    // Handlers may return a plain value or a promise. Wrapping the result lets a rejection of
    // either `play` or a werift call be logged here. An unknown command yields undefined and is
    // ignored.
    Promise.resolve(answers[command.command]?.(command)).catch(console.error);
  });
  viewer.on('close', () => sending?.end());
}

/** Sends a film that begins again whenever it ends. */
async function sendFilm(onConnected: () => void) {
  const [{ RTCPeerConnection, useOPUS, useVP8 }, { createRemoteMediaPlayer }] = await Promise.all([
    import('werift'),
    import('werift/nonstandard'),
  ]);
  const player = await createRemoteMediaPlayer({ path: film, loop: true });
  player.onError.subscribe(console.error);
  const connection = new RTCPeerConnection({ codecs: { audio: [useOPUS()], video: [useVP8()] } });
  // The tracks must be added before the offer is created, because the offer describes them.
  for (const track of player.mediaStream.getTracks()) connection.addTransceiver(track, { direction: 'sendonly' });
  connection.connectionStateChange.subscribe((state) => {
    // Playing waits for this state, so that the opening of the film is not sent before the viewer
    // can receive it.
    if (state !== 'connected') return;
    onConnected();
    void player.play();
  });
  await connection.setLocalDescription(await connection.createOffer());
  const end = () => {
    player.stop();
    void connection.close();
  };
  return { connection, end };
}
