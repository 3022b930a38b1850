/*
 * Checks how one text becomes a list of tags: the piece after the last comma of "street food,
 * tea," is empty and drops out.
 */
import { hashTags } from './hash-tags';

it.each([
  { tags: 'cricket,sports', shown: ['#cricket', '#sports'], why: 'each gets its sign' },
  { tags: 'street food, tea,', shown: ['#street food', '#tea'], why: 'blanks around a comma are no part of a tag' },
  { tags: '', shown: [], why: 'no tags, no sign' },
  { tags: null, shown: [], why: 'the same' },
])('shows the tags $tags as $shown: $why', ({ tags, shown }) => {
  expect(hashTags(tags)).toEqual(shown);
});
