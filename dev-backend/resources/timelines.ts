/*
 * Builds the lists of posts for the home page, the community, the favourites, the trending tiles
 * and a channel. A route picks its source, such as `postsFor`, `ofFollowed`, `favourites` or
 * `trending`. Most then narrow it with `about` and cut a page with `pageOf`, in that order, so
 * that pages are full and count the matching posts. The home timeline also mixes in sections.
 * Nothing is stored here.
 */
import type { PostModel, PostType } from '../../src/app/models/post.model.ts';
import { operation, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import type { Account } from '../world/accounts.ts';
import { isAbout, isWritten, ofFollowed, pinnedID, posts, postsFor, relationalRow } from '../world/posts.ts';
import { withSections } from '../world/sections.ts';

/**
 * Maps a place in the timeline, counted from 0, to the kind of section shown there.
 */
type Sections = Record<number, PostType>;

/** The places of the sections in the home timeline, with all posts and with a filter. */
const sections: Sections = {
  0: 'Ad1',
  1: 'LumavoLive',
  2: 'Trending',
  4: 'PinPost',
  9: 'BestSellingProduct',
  14: 'Polling',
  18: 'RandomProduct',
  33: 'RandomProduct',
  48: 'RandomProduct',
};
/**
 * A narrowed timeline gets fewer sections, and they stand closer to the top.
 */
const sectionsOfNarrowed: Sections = { 0: 'Ad1', 1: 'PinPost', 4: 'Polling' };

/**
 * The category may be a string from the path or a number. Routes without a category rely on the
 * default of 0.
 */
const about = (rows: PostModel[], type: string, categoryID: string | number = 0) =>
  rows.filter((post) => isAbout(post, type, categoryID));

/**
 * Favourites keep the order of `postsFor`, not the order in which they were marked.
 */
const favourites = (account: Account) => postsFor(account).filter(({ isFavourite }) => isFavourite);

/** The most popular posts, of the types that a small tile can show. */
const trending = (account: Account) =>
  postsFor(account)
    .filter(({ image, images, postType }) => image ?? images ?? ['Jobs', 'Video', 'Event'].includes(postType))
    .sort((one, other) => other.likesCount - one.likesCount);

/**
 * The trending routes rely on `trending` sorting the fresh array that `filter` returns, which
 * leaves the source in its order. The picks come from the same ranking: places 1, 5, 9 and so on,
 * counted from 0, so they overlap with the first twelve.
 */
export const timelines = [
  operation(
    'GET Home/GetTimeLine/:memberID/:page/:type/:categoryID/:countryID/:pagesize',
    ({ params: { page, type, categoryID, pagesize }, account }) => {
      // Path parameters are strings, hence the comparison with '0'. Both filters have to be open
      // for the full set of sections.
      const isWhole = type === 'All' && categoryID === '0';
      // Both sets of sections have a `PinPost` place, and the pinned post is left out of the
      // ordinary rows.
      const timeline = about(postsFor(account), type, categoryID).filter(({ id }) => id !== pinnedID);
      // Sections go in before the page is cut. Their places count from the start of the whole
      // timeline, so place 33 comes up once and not on each page.
      const entries = withSections(timeline, isWhole ? sections : sectionsOfNarrowed);
      return success(pageOf(entries, page, Number(pagesize)));
    },
  ),
  operation(
    'GET Community/GetTimeline/:memberID/:page/:type/:categoryID/:countryID',
    ({ params: { page, type, categoryID }, account }) =>
      success(pageOf(about(ofFollowed(account), type, categoryID), page)),
  ),
  operation(
    'GET Post/GetFavoriteTimeLineApp/:type/:memberID/:page/:categoryID',
    ({ params: { page, type, categoryID }, account }) =>
      success(pageOf(about(favourites(account), type, categoryID), page)),
  ),
  operation('GET Public/GetTrendingByTypeV2/:type/:memberID/:countryID', ({ params, account }) =>
    success(about(trending(account), params.type).slice(0, 12)),
  ),
  operation('GET Public/getLumavoPickByTypeV2/:type/:memberID', ({ params, account }) =>
    success(about(trending(account), params.type).filter((_, at) => at % 4 === 1)),
  ),
  operation('GET Post/GetPostByChannelID/:communityID/:page', ({ params, account }) => {
    // The path calls it `communityID`, but it is compared with the author of the post.
    const published = posts.filter(({ record }) => record.authorID === Number(params.communityID));
    // Pages have five posts here. The rows are converted after the cut, so just the posts that are
    // sent are reshaped.
    return success(pageOf(postsFor(account, published).filter(isWritten), params.page, 5).map(relationalRow));
  }),
  operation('GET Post/GetTimeLine2/:memberID', ({ account }) => success(ofFollowed(account))),
  operation('GET Post/GetPublicTimeline/:memberID', ({ account }) => success(postsFor(account))),
  operation('GET Post/GetFavoriteTimeLine/:memberID', ({ account }) => success(favourites(account))),
  operation(
    'GET Public/GetTrendingByTypeApp/:type/:memberID/:page/:countryID/:categoryID',
    ({ params: { page, type, categoryID }, account }) =>
      success(pageOf(about(trending(account), type, categoryID), page)),
  ),
  operation(
    'GET Post/GetPublicTimelinePagination/:memberID/:page/:type/:countryID/:categoryID',
    ({ params: { page, type, categoryID }, account }) =>
      success(pageOf(about(postsFor(account), type, categoryID), page)),
  ),
];
