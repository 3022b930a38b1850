import { readFile } from 'node:fs/promises';

/** Seconds of one part, and the number of parts that each film has. */
const PART = 1.92;
const PARTS = 10;
/** Ticks of a second in each kind of part. */
const timescales: Record<string, number> = { high: 12_800, low: 12_800, sound: 48_000 };

/** The broadcasts have been running for a while when the server starts. */
const beginning = Date.now() - 30_000;
const newestPart = () => Math.floor((Date.now() - beginning) / 1000 / PART) - 1;

/** The films are short, broadcasts are not: after the last part comes the first one again, with a later time in it. */
export async function partOf(folder: string, kind: string, number: number): Promise<Buffer> {
  const part = await readFile(`${folder}/${kind}-${number % PARTS}.m4s`);
  const time = part.indexOf('tfdt') + 8;
  const round = Math.floor(number / PARTS) * PARTS * PART * (timescales[kind] ?? 0);
  part.writeBigUInt64BE(part.readBigUInt64BE(time) + BigInt(Math.round(round)), time);
  return part;
}

/** The HLS playlist with the latest parts of one kind. If the broadcast is over, it has an end. */
export function playlistOf(kind: string, isOver: boolean): string {
  const newest = newestPart();
  const numbers = Array.from({ length: 6 }, (_, at) => newest - 5 + at);
  return `#EXTM3U
#EXT-X-VERSION:7
#EXT-X-TARGETDURATION:2
#EXT-X-MEDIA-SEQUENCE:${newest - 5}
#EXT-X-MAP:URI="${kind}.mp4"
${numbers.map((number) => `#EXTINF:${PART},\n${kind}-${number}.m4s`).join('\n')}
${isOver ? '#EXT-X-ENDLIST' : ''}
`;
}

const pictures = [
  { kind: 'high', codec: 'avc1.4d401f', bandwidth: 250_000, width: 640, height: 360 },
  { kind: 'low', codec: 'avc1.4d4015', bandwidth: 110_000, width: 320, height: 180 },
];

/** The HLS playlist of a broadcast. An adaptive one also offers a smaller picture. */
export function hlsOf(film: string, id: string, isAdaptive: boolean): string {
  const offered = pictures.slice(0, isAdaptive ? 2 : 1).map(
    ({ kind, codec, bandwidth, width, height }) =>
      `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth},RESOLUTION=${width}x${height},CODECS="${codec},mp4a.40.2",AUDIO="sound"
${film}/${kind}.m3u8?of=${id}`,
  );
  return `#EXTM3U
#EXT-X-MEDIA:TYPE=AUDIO,GROUP-ID="sound",NAME="Sound",DEFAULT=YES,URI="${film}/sound.m3u8?of=${id}"
${offered.join('\n')}
`;
}

/** The DASH manifest of a broadcast. */
export function dashOf(folder: string): string {
  const template = `<SegmentTemplate timescale="100" duration="${PART * 100}" startNumber="0"
          initialization="${folder}/$RepresentationID$.mp4" media="${folder}/$RepresentationID$-$Number$.m4s" />`;
  const video = pictures.map(
    ({ kind, codec, bandwidth, width, height }) =>
      `<Representation id="${kind}" codecs="${codec}" bandwidth="${bandwidth}" width="${width}" height="${height}" />`,
  );
  return `<?xml version="1.0" encoding="utf-8"?>
<MPD xmlns="urn:mpeg:dash:schema:mpd:2011" profiles="urn:mpeg:dash:profile:isoff-live:2011" type="dynamic"
  availabilityStartTime="${new Date(beginning).toISOString()}" publishTime="${new Date().toISOString()}"
  minimumUpdatePeriod="PT30S" timeShiftBufferDepth="PT12S" minBufferTime="PT2S">
  <Period id="0" start="PT0S">
    <AdaptationSet contentType="video" mimeType="video/mp4" segmentAlignment="true">
      ${template}
      ${video.join('\n      ')}
    </AdaptationSet>
    <AdaptationSet contentType="audio" mimeType="audio/mp4" segmentAlignment="true">
      ${template}
      <Representation id="sound" codecs="mp4a.40.2" bandwidth="40000" audioSamplingRate="48000" />
    </AdaptationSet>
  </Period>
  <UTCTiming schemeIdUri="urn:mpeg:dash:utc:direct:2014" value="${new Date().toISOString()}" />
</MPD>
`;
}
