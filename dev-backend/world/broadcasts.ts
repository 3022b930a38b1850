import { ChannelType } from '../../src/app/models/channel.model.ts';
import type { LiveSessionModel } from '../../src/app/models/live-session.model.ts';
import type { Channel } from './channels.ts';
import { media } from './media.ts';
import { fromNow, some } from './people.ts';
import { productsOf } from './products.ts';

/** The film that is used for all broadcasts of communities, or of stores. */
export const filmOf = (channelTypeID: number | undefined) =>
  channelTypeID === ChannelType.store ? 'videos/sale' : 'videos/show';

/** Where the media server keeps the recording of a session. */
export const recordingOf = (streamID: string) => `/services/media-server/streams/${streamID}.mp4`;

/** The fields of a session that describe its channel. */
export const broadcaster = ({ record }: Channel) => ({
  community_id: record.id,
  community_name: record.name,
  community_logo: record.logo,
  communitytypeid: record.communityTypeID,
  donation_button_text: record.isDonationEnabled ? 'Support us' : '',
  is_donation_enabled: record.isDonationEnabled,
});

/** The products that a store has shown. One of them has no picture. */
const shown = ({ record }: Channel) =>
  JSON.stringify(
    productsOf(record.id)
      .slice(0, 5)
      .map(({ image, name }, at) => ({ Name: name, ...(at !== 3 && { Image: image }) })),
  );

/** A session that starts in so many hours. Two hours after its start it is over and has a recording. */
export function broadcast(
  id: number,
  channel: Channel,
  title: string,
  startsIn: number,
  picture?: string,
): LiveSessionModel {
  const isLive = startsIn > -2;
  return {
    id,
    session_id: `stream-${id}`,
    // There is no post with this id, but the app can find the session by it.
    post_id: id + 50_000,
    session_type_id: 1,
    mode: isLive ? 'Live' : 'Recorded',
    test_mode: false,
    ...broadcaster(channel),
    title,
    preview_image: picture ? media(`posts/${picture}.jpg`) : null,
    playbackUrl: isLive ? '' : recordingOf(`stream-${id}`),
    start_date_time: fromNow(startsIn),
    end_date_time: fromNow(startsIn + 1.5),
    subscriber_views_count: id % 5 === 2 ? null : some(id, 3000),
    subscriber_count: some(id, 500),
    noofviews: some(id, 3000),
    ...(channel.record.communityTypeID === ChannelType.store && { products_images: shown(channel) }),
  };
}
