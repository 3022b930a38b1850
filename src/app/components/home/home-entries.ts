import { all, TimelineChip } from '../../helpers/posts/timeline-chips';
import { PostModel, PostType } from '../../models/post.model';

type Condition = (chip: TimelineChip, post: PostModel, place: number) => boolean;

const always = () => true;
const never = () => false;
const isAll = (chip: TimelineChip) => chip === all;

/** When the home screen draws each kind of post: under which chip, and at which place in the list. */
const conditions: Record<PostType, Condition> = {
  Image: always,
  Event: always,
  Video: always,
  Jobs: always,
  Announcement: always,
  Text: (_chip, { text }) => !!text,
  Ad1: always,
  LumavoLive: isAll,
  LiveSale: (chip, { liveSession }) => isAll(chip) && !!liveSession,
  LiveSaleSchedule: isAll,
  PromotionalProduct: isAll,
  BestSellingProduct: isAll,
  RandomProduct: isAll,
  Trending: (chip, _post, place) => isAll(chip) && place === 2,
  PinPost: (chip) => isAll(chip) || !chip.type,
  Polling: (chip) => isAll(chip) || chip.type === 'Image',
  // These stand on other screens.
  LiveSession: never,
  MoreProduct: never,
  NewAtStore: never,
  Categories: never,
  MarketLive: never,
  TopStores: never,
};

/** Whether an entry of the timeline shows under a chip, by its place in the whole list. The app may not know its kind yet. */
export function isDrawn(chip: TimelineChip, post: PostModel, place: number): boolean {
  return post.postType in conditions && conditions[post.postType](chip, post, place);
}
