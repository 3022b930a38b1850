import { PostFilter } from '../../models/post.model';

/** A chip that narrows a timeline to one kind or one category of posts. */
export interface TimelineChip {
  readonly value: number;
  readonly label: string;
  /** The kind of post to load. Without it, `value` is the id of a category. */
  readonly type?: PostFilter;
}

export const all: TimelineChip = { value: 0, label: 'All', type: 'All' };

export const chips: readonly TimelineChip[] = [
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
