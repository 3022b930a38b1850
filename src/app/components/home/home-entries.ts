import { all, TimelineChip } from '../../helpers/posts/timeline-chips';
import { PostModel, PostType } from '../../models/post.model';

type Condition = (chip: TimelineChip, post: PostModel, place: number) => boolean;

const always = () => true;
const isAll = (chip: TimelineChip) => chip === all;

/** What the home screen draws, and when. Any other kind draws nothing. */
const conditions: Partial<Record<PostType, Condition>> = {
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
};

/** Whether an entry of the timeline shows under a chip, by its place in the whole list. */
export function isDrawn(chip: TimelineChip, post: PostModel, place: number): boolean {
  return conditions[post.postType]?.(chip, post, place) ?? false;
}
