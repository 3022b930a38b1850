/*
 * Serves the marketplace: its categories, the products of a country by tab, and two timelines of
 * store posts. The timelines differ in where the posts come from, the followed channels or
 * everything the account may see, and then share `timeline`, which filters, adds sections and cuts
 * out a page. Products go through a tab's function or, without a tab, through `cheaperMeanwhile`.
 */
import { ChannelType } from '../../src/app/models/channel.model.ts';
import type { PostFilter, PostModel, PostType } from '../../src/app/models/post.model.ts';
import { openOperation, operation, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { announcedSales, salesSoFar } from '../world/announced-sales.ts';
import { categories } from '../world/categories.ts';
import { countryOfChannel } from '../world/channels.ts';
import { isAbout, ofFollowed, postsFor } from '../world/posts.ts';
import {
  bestSelling,
  inCategory,
  newest,
  type Product,
  productsIn,
  reduced,
  sellsIn,
  topRated,
} from '../world/products.ts';
import { withSections } from '../world/sections.ts';

/** The tabs of the marketplace's explorer, by their numbers. */
const tabs: Record<string, (list: Product[]) => Product[]> = {
  1: bestSelling,
  2: newest,
  3: reduced,
  4: topRated,
  // Takes the products whose id is divisible by four, such as 4, 8 and 12.
  5: (list) => list.filter(({ id }) => id % 4 === 0),
};

/** The filters of the timeline, by their numbers. */
const filters: Record<string, PostFilter> = { 2: 'Image', 6: 'LiveSale' };

const sections: Record<number, PostType> = {
  0: 'Categories',
  1: 'MarketLive',
  3: 'TopStores',
  5: 'BestSellingProduct',
  7: 'RandomProduct',
};

/** Sales that were announced long ago are not in the timeline, but in a list of their own. */
const old = new Set([...announcedSales, ...salesSoFar].map(([, title]) => title));
/**
 * Sales are recognised by their title alone.
 */
const isNews = ({ title }: PostModel) => !old.has(title);

/** While the member scrolls, the second product becomes cheaper. So it comes again on a later page, with its new price. */
function cheaperMeanwhile(list: Product[]): Product[] {
  // With a price of 500, the second row shows 550, and the product comes again at index 30 for
  // 500. Both steps copy the list, so the stored product keeps its price.
  const [, product] = list;
  return product && list.length > 30
    ? list.with(1, { ...product, price: product.price + 50 }).toSpliced(30, 0, product)
    : list;
}

/**
 * All values come from the path as text, so 'no choice' is '0' and not 0.
 */
interface Wanted {
  readonly page: string;
  readonly typeID: string;
  readonly categoryID: string;
  readonly countryID: string;
}

function timeline(posts: PostModel[], { page, typeID, categoryID, countryID }: Wanted, size?: number) {
  const rows = posts
    .filter((post) => post.communityTypeId === ChannelType.store && isNews(post))
    .filter(({ authorID }) => countryOfChannel(authorID) === Number(countryID) && sellsIn(categoryID, authorID))
    .filter((post) => isAbout(post, filters[typeID] ?? 'All'));
  // Sections are added only to the unfiltered timeline, and not to an empty one. This happens
  // before paging, so they count as rows.
  const isWhole = rows.length && typeID === '0' && categoryID === '0';
  return success(pageOf(isWhole ? withSections(rows, sections) : rows, page, size));
}

export const marketplace = [
  openOperation('GET Marketplace/GetMarketplaceCategories', () => success(categories)),
  operation(
    'GET Marketplace/GetProductsByCategoryId/:categoryID/:count/:countryID/:page/:typeID',
    ({ params: { categoryID, count, countryID, page, typeID } }) => {
      const products = inCategory(productsIn(countryID), categoryID);
      // A number without a tab, such as 0, falls through to the plain list.
      const rows = tabs[typeID]?.(products) ?? cheaperMeanwhile(products);
      return success(pageOf(rows, Number(page) + 1, Number(count)));
    },
  ),
  operation(
    'GET Marketplace/GetSubscribedTimeline/:memberID/:page/:typeID/:categoryID/:countryID/:pagesize',
    ({ account, params }) => timeline(ofFollowed(account), params, Number(params.pagesize)),
  ),
  operation('GET Marketplace/GetPublicTimeline/:memberID/:page/:typeID/:categoryID/:countryID', ({ account, params }) =>
    timeline(postsFor(account), params),
  ),
];
