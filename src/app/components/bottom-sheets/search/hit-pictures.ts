/*
 * Works out which pictures a search hit shows and what a tap on each of them opens. `picturesOf`
 * puts the post's own picture, chosen by `postType`, before the first one of its gallery, and
 * drops whichever is missing. Each picture carries an `open` function that does nothing until it
 * is handed `Screens`, so the caller can close the sheet first.
 */
import { environment } from '../../../../environments/environment';
import { ChannelType } from '../../../models/channel.model';
import { ImageModel } from '../../../models/post.model';
import { SearchModel } from '../../../models/search.model';
import { Screens } from '../../../services/screens';

/** A picture of a hit, and the screen that it opens. */
interface HitPicture {
  readonly src: string | null | undefined;
  /** The kind of picture that is missing: names the one shown instead. */
  readonly kind: 'image' | 'event' | 'thumbnail';
  readonly meanwhile?: string;
  readonly overlayMessage?: string | null | undefined;
  /** The length of the video. */
  readonly duration?: string | undefined;
  readonly open: (screens: Screens) => void;
}

/** The post's own picture and, below it, the first one of its gallery. */
export function picturesOf(hit: SearchModel): HitPicture[] {
  // A missing or an empty gallery both give undefined here, which the filter below removes.
  const first = hit.images?.[0];
  return [pictureOf(hit), first && galleryOf(hit, first)].filter((picture) => !!picture);
}

function pictureOf(hit: SearchModel): HitPicture | null | undefined {
  const { id, postType, announcement, event, image, jobs, liveSale, video } = hit;
  // Without their part of the record, 'Image', 'Announcement' and 'LiveSale' give no picture at
  // all. 'Jobs', 'Video' and 'Event' still give one without a `src`, so that the post can be
  // opened.
  switch (postType) {
    case 'Image':
      // `src`, `kind` and `open` come after the spread, so they win over fields of the same name
      // in `image`.
      return image && { ...image, src: image.url, kind: 'image', open: (screens) => screens.image(id) };
    case 'Announcement':
      return (
        announcement && {
          src: announcement.image,
          kind: 'image',
          meanwhile: environment.announcementPicture,
          open: (screens) => screens.announcement(id),
        }
      );
    case 'Jobs':
      return { src: jobs?.image, kind: 'image', open: (screens) => screens.job(id) };
    case 'Video': {
      const { thumbnail, duration, url } = video ?? {};
      return { src: thumbnail, kind: 'thumbnail', duration, open: (screens) => screens.video(id, url) };
    }
    case 'Event': {
      const { isDonationRequire = false } = hit;
      const open = (screens: Screens) => screens.event({ id, isDonationRequire });
      return { src: event?.image, kind: 'event', duration: event?.video?.duration, open };
    }
    case 'LiveSale':
      return (
        liveSale && {
          src: liveSale.image ?? environment.defaultLogo,
          kind: 'event',
          open: (screens) => viewLiveSchedule(screens, hit),
        }
      );
    default:
      return undefined;
  }
}

function viewLiveSchedule(screens: Screens, hit: SearchModel): void {
  const { id, title, authorID, authorName, liveSessionVideo } = hit;
  // The recording decides: without one, the sale leads to its schedule, as if still to come.
  if (!liveSessionVideo) return screens.liveSchedule(id);
  screens.recordedSale({ id, title, authorID, authorName, liveSessionVideo });
}

function galleryOf(hit: SearchModel, { url, overlayMessage }: ImageModel): HitPicture {
  return { src: url, kind: 'image', overlayMessage, open: (screens) => viewImageGallary(screens, hit) };
}

/** The galleries of stores are in the relational database, and go by their ids there. */
function viewImageGallary(screens: Screens, hit: SearchModel): void {
  const { communityTypeID, sqlID } = hit;
  const isOfStore = communityTypeID === ChannelType.store;
  // Without a known channel type it is unclear which id applies, so the tap opens nothing.
  if (!isOfStore && communityTypeID !== ChannelType.community) return;
  // A store's post 'a1' with the `sqlID` 7 goes by '7'. With 0 or none it keeps 'a1', as the posts
  // of communities do. The same id then goes into both the record and the query, which must name
  // the same post.
  const id = isOfStore && sqlID ? String(sqlID) : hit.id;
  screens.gallery({ ...hit, id }, { _postId: id, _sqlID: 1, page: 'bottomsheet' });
}
