/*
 * Checks two pure functions without a component or a test bed: which look a post gets on a tab,
 * and which texts its details consist of. The first test runs once per row of a table and uses the
 * real tabs, found by channel type and label. The second builds small records and compares
 * finished strings.
 */
import { PostModel } from '../../../models/post.model';
import { channelTabs, lookOf } from './channel-tabs';
import { detailsOf } from './details-of';
import { postLooks } from './post-looks';

/**
 * The cast lets a case name only the fields that matter to it. The others are undefined, which
 * lookOf tells apart from null: a null image hides a community's post, a missing one doesn't.
 */
const post = (record: Partial<PostModel>) => record as PostModel;

it.each([
  { type: 1, tab: 'ALL', record: { postType: 'Image', image: null }, look: undefined, why: 'without its picture' },
  { type: 1, tab: 'ALL', record: { postType: 'Image', images: [] }, look: 'firstPicture', why: 'a gallery has none' },
  { type: 2, tab: 'IMAGES', record: { postType: 'Image', image: null }, look: 'storePicture', why: 'stores show all' },
  { type: 1, tab: 'IMAGES', record: { postType: 'Jobs' }, look: undefined, why: 'another kind' },
  { type: 2, tab: 'VIDEOS', record: { postType: 'Video', video: {} }, look: 'video', why: 'asked for as "LiveSale"' },
  { type: 2, tab: 'ALL', record: { postType: 'Text' }, look: undefined, why: 'there are no words' },
  { type: 2, tab: 'ALL', record: { postType: 'Text', text: '' }, look: 'storeWords', why: 'it can be liked' },
  { type: 2, tab: 'VIDEOS', record: { postType: 'LiveSale' }, look: undefined, why: 'comes with the videos' },
] as const)('on tab $tab of type $type, $record is drawn as $look: $why', ({ type, tab, record, look }) => {
  const shown = channelTabs[type]?.find(({ label }) => label === tab);
  // The comparison is by identity, so the result must be the very object in postLooks; an equal
  // copy would fail.
  expect(shown && lookOf(post(record as Partial<PostModel>), shown)).toBe(look && postLooks[look]);
});

it('writes times, salaries and long titles as the page needs them', () => {
  const event = { location: 'Online', startTime: '2023-01-05T15:00:00', endTime: '2023-01-05T17:00:00' };
  // Index 1 is the time, after the location. The date is printed once, from the start.
  expect(detailsOf(post({ event: event as never })).facts[1]?.text).toBe('3:00 PM | 5:00 PM, Jan 5, 2023');
  const jobs = { salaryFrom: 40_000, salaryTo: '' };
  expect(detailsOf(post({ jobs: jobs as never })).facts[2]?.text).toBe('40000 - N/A');
  // The video, though empty, leads detailsOf into the branch that shortens titles. 67 characters
  // stay whole; of 68, the first 67 are kept and two dots follow.
  const titleOf = (length: number) => detailsOf(post({ title: 'x'.repeat(length), video: {} as never })).title;
  expect([titleOf(67), titleOf(68)]).toEqual(['x'.repeat(67), `${'x'.repeat(67)}..`]);
});
