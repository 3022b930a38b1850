/*
 * Holds a tree of interests with three levels in flat tables, where the digits of an id tell its
 * place: 4 is a category, 41 lies below it and 411 below that. No row names its parent, so the
 * lookups depend on this numbering. The rows of the third level also list channel keys, through
 * which chosen interests lead to channels.
 */
import type { InterestCategory, InterestOption } from '../../src/app/models/interests.model.ts';
import { channels } from './channels.ts';
import { media } from './media.ts';

const category = (id: number, name: string, picture: string): InterestCategory => ({
  id,
  name,
  icon: `./assets/img/categories/${picture}.png`,
});

/**
 * The ids must keep a single digit: optionsBelow reads the category from the first digit, and
 * takes an id below 10 for a category.
 */
export const interestCategories = [
  category(1, 'Worship', 'houseworship'),
  category(2, 'Causes', 'community'),
  category(4, 'Education', 'education'),
  category(5, 'Speakers', 'speaker'),
  category(6, 'Fundraising', 'fundraising'),
  category(7, 'Others', 'others'),
];

/** The headings of the second and third level, for each category. */
const levels: Record<string, [second: string, third: string]> = {
  1: ['Religion', 'Community'],
  2: ['Cause', 'Project'],
  4: ['Field', 'Subject'],
  5: ['Topic', 'Programme'],
  6: ['Purpose', 'Campaign'],
  7: ['Hobby', 'Interest'],
};

/**
 * The last part is a list of channel keys with a space between them. Rows of the second level
 * leave it out.
 */
type Row = [id: number, name: string, picture: string, channels?: string];

/** Each id begins with that of the level above. The rows of the third level have the keys of the channels that fit. */
const rows: Row[] = [
  [11, 'Islam', 'mosque'],
  [111, 'Mosques', 'mosque', 'mosque charity radio'],
  [112, 'Classes & Lectures', 'education', 'mosque education'],
  [12, 'Christianity', 'church'],
  [121, 'Parishes', 'church', 'church charity'],
  [122, 'Choirs', 'music', 'church music'],
  [13, 'Between the Faiths', 'charity'],
  [131, 'Shared Holidays', 'charity', ''],

  [21, 'Food & Shelter', 'grocery-store'],
  [211, 'Food Banks', 'grocery-store', 'charity church'],
  [212, 'Cooking for the Neighbourhood', 'cooking', 'cooking charity'],
  [22, 'Nature', 'gardening'],
  [221, 'Tree Planting', 'gardening', 'gardening charity'],
  [222, 'Animal Rescue', 'pets', 'pets'],

  [41, 'University', 'education'],
  [411, 'Scholarships', 'education', 'education'],
  [412, 'Coding', 'technology', 'technology education gaming'],
  [42, 'Early Years', 'kids'],
  [421, 'Stories', 'kids', 'kids'],

  [51, 'Current Affairs', 'news'],
  [511, 'City News', 'news', 'news radio'],
  [52, 'Comedy', 'comedy'],
  [521, 'Stand-up', 'comedy', 'comedy'],
  [53, 'Health', 'fitness'],
  [531, 'Training at Home', 'fitness', 'fitness'],

  [61, 'Relief', 'charity'],
  [611, 'Meals and Blankets for the Winter', 'charity', 'charity'],
  [62, 'Clubs', 'football'],
  [621, 'Youth Teams', 'football', 'football cricket'],

  [71, 'Sports', 'cricket'],
  [711, 'Cricket', 'cricket', 'cricket'],
  [712, 'Football', 'football', 'football'],
  [713, 'Gaming', 'gaming', 'gaming technology'],
  [72, 'Food', 'cooking'],
  [721, 'Home Cooking', 'cooking', 'cooking'],
  [73, 'Music', 'music'],
  [731, 'Concerts', 'music', 'music radio'],
  [74, 'Travel & Outdoors', 'travel'],
  [741, 'Slow Travel', 'travel', 'travel'],
  [742, 'Gardening', 'gardening', 'gardening'],
];

/** The choices below a category or a sub-category. */
export function optionsBelow(id: number): InterestOption[] {
  // The heading is that of the level below the id: 4 gives "Field" and 41 gives "Subject". A
  // category without headings, such as 3, gives an empty one instead of an error.
  const groupName = levels[String(id).charAt(0)]?.[id < 10 ? 0 : 1] ?? '';
  // Without its last digit, an id is that of its parent: 411 / 10 is rounded down to 41. So a
  // parent has room for ten rows at most, and an id of the third level gives an empty list.
  return rows
    .filter(([option]) => Math.floor(option / 10) === id)
    .map(([option, name, picture]) => ({ id: option, name, icon: media(`channels/${picture}.jpg`), groupName }));
}

/** The channels that fit any of these choices on the third level. The category of each channel is the name of the choice. */
export function channelsOfPrefixes(ids: number[]) {
  // The choices keep the order of the table, whatever the order of the ids. Unknown ids are
  // ignored.
  const choices = rows.filter(([id]) => ids.includes(id));
  return channels.flatMap((channel) => {
    // The first fitting choice wins, so no channel comes twice: with 111 and 112 chosen, the
    // channel "mosque" gets the category "Mosques". Whole keys are compared, not parts of them.
    const fitting = choices.find(([, , , keys = '']) => keys.split(' ').includes(channel.key));
    return fitting ? [{ channel, category: fitting[1] }] : [];
  });
}
