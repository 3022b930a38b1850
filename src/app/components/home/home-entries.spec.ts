/*
 * Checks isDrawn against the real list of chips instead of made-up ones. For each kind of post,
 * the labels helper collects the chips under which it is drawn, and the table names the labels
 * expected. toEqual also compares order, so each list must follow the order of chips.
 */
import { chips } from '../../helpers/posts/timeline-chips';
import { PostModel, PostType } from '../../models/post.model';
import { isDrawn } from './home-entries';

/**
 * An entry needs just the fields that its condition reads, hence the cast. Places count from 0, so
 * the default of 5 means the sixth entry, where a Trending entry is not drawn.
 */
const labels = (entry: Partial<PostModel> & { postType: PostType }, place = 5) =>
  chips.filter((chip) => isDrawn(chip, entry as PostModel, place)).map(({ label }) => label);

/**
 * Chips without a type, which is why a PinPost is drawn under them and not under 'Images'.
 */
const categories = ['Daily Deals', 'Short Talks', 'Vlogs', 'Music', 'Campus Life', 'Sports'];
const everywhere = chips.map(({ label }) => label);

it.each<{ entry: Partial<PostModel> & { postType: PostType }; place?: number; under: string[]; why: string }>([
  { entry: { postType: 'Video' }, under: everywhere, why: 'a post' },
  { entry: { postType: 'Text', text: 'Tea?' }, under: everywhere, why: 'a post' },
  { entry: { postType: 'Text' }, under: [], why: 'it says nothing' },
  { entry: { postType: 'LiveSaleSchedule' }, under: ['All'], why: 'no chip asks for it' },
  { entry: { postType: 'Ad1' }, under: everywhere, why: 'the quiz on air has its place there' },
  { entry: { postType: 'PinPost' }, under: ['All', ...categories], why: 'it may be of another kind' },
  { entry: { postType: 'Polling' }, under: ['All', 'Images'], why: 'it looks like a picture' },
  { entry: { postType: 'Trending' }, place: 2, under: ['All'], why: 'the third entry' },
  { entry: { postType: 'Trending' }, place: 5, under: [], why: 'any other place' },
  { entry: { postType: 'TopStores' }, under: [], why: 'a section of another screen' },
])('draws $entry.postType under $under: $why', ({ entry, place, under }) => {
  expect(labels(entry, place)).toEqual(under);
});
