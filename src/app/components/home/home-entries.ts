import { PostFilter, PostModel, PostType } from '../../models/post.model';

interface HomeChip {
  readonly value: number;
  readonly label: string;
  /** The kind of post that it asks for. The others ask for a category, by their value. */
  readonly type?: PostFilter;
}

export const all: HomeChip = { value: 0, label: 'All', type: 'All' };

export const chips: readonly HomeChip[] = [
  all,
  { value: 1, label: 'Videos', type: 'Video' },
  { value: 2, label: 'Images', type: 'Image' },
  { value: 3, label: 'Events', type: 'Event' },
  { value: 32, label: 'Announcements', type: 'Announcement' },
  { value: 4, label: 'Jobs', type: 'Jobs' },
  { value: 16, label: 'Daily Deals' },
  { value: 15, label: 'Short Talks' },
  { value: 13, label: 'Vlogs' },
  { value: 9, label: 'Music' },
  { value: 11, label: 'Campus Life' },
  { value: 10, label: 'Sports' },
];

type Condition = (chip: HomeChip, post: PostModel, place: number) => boolean;

const always = () => true;
const isAll = (chip: HomeChip) => chip === all;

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
export function isDrawn(chip: HomeChip, post: PostModel, place: number): boolean {
  return conditions[post.postType]?.(chip, post, place) ?? false;
}
