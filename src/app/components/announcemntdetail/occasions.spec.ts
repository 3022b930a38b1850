/*
 * Checks how the fields of an announcement become occasions, and how a collected sum becomes a
 * percentage of its goal. The first table puts the same prayer into each field in turn, because
 * punctuation and the rule for coordinates depend on the field alone.
 */
import { AnnouncementDetail, AnnouncementModel } from '../../models/post.model';
import { occasionsOf } from './occasions';
import { raised } from './raised';

const prayer: AnnouncementDetail = {
  label: 'Prayer',
  datetime: '2027-01-05T13:30:00',
  address: 'Main Road',
  latitude: 31.5,
  longitude: 74.3,
};
/**
 * The latitude is below 0, so fields that want positive coordinates give no place, while those
 * that only want them set keep it.
 */
const south = { latitude: -33.9, longitude: 18.4 };
const time = 'Jan, 05 2027 01:30 PM';

it.each([
  { field: 'field1', label: 'Prayer:', time, southern: undefined },
  { field: 'field2', label: 'Prayer:', time, southern: south },
  { field: 'field3', label: 'Prayer:', time, southern: south },
  { field: 'field4', label: 'Prayer', time, southern: undefined },
  { field: 'field5', label: 'Prayer:', time: `${time},`, southern: undefined },
  { field: 'field6', label: 'Prayer:', time, southern: south },
])('writes the occasion in $field in its own way', ({ field, southern, ...texts }) => {
  // Only one field is filled. The others are undefined and add nothing, so the result has a single
  // occasion.
  const shown = (detail: object) => occasionsOf({ [field]: { ...prayer, ...detail } } as unknown as AnnouncementModel);
  expect(shown({})).toMatchObject([{ ...texts, address: 'Main Road', place: { latitude: 31.5, longitude: 74.3 } }]);
  expect(shown(south)[0]?.place).toEqual(southern);
});

it('leaves out what an occasion lacks', () => {
  // An empty date drops both label and time, and a latitude of 0 counts as not set, so only the
  // address is left.
  const field2 = { ...prayer, datetime: '', latitude: 0 };
  // `field1` is null and `field3` has an empty label; both are skipped entirely, address included.
  const announcement = { field1: null, field2, field3: { ...prayer, label: '' } } as AnnouncementModel;
  expect(occasionsOf(announcement)).toEqual([{ address: 'Main Road' }]);
});

it.each([
  { goal: 5000, collected: 2500, progress: 50, why: 'half of it' },
  { goal: '5000', collected: 6000, progress: 100, why: 'never more than all' },
  { goal: 3, collected: 1, progress: 33.333333333333336, why: 'as computed' },
  { goal: 0, collected: 100, progress: 0, why: 'there is no goal' },
  { goal: 'much', collected: 100, progress: 0, why: 'the goal is no number' },
])('$collected of $goal are $progress per cent: $why', ({ goal, collected, progress }) => {
  // With a progress of 0 the expected total is 0 as well: 100 collected for a goal of 0 gives 0,
  // not 100.
  expect(raised(goal, collected)).toEqual({ totalCollected: progress && collected, progress });
});
