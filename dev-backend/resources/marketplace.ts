import { createHash } from 'node:crypto';

import { openOperation, operation, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { categories } from '../world/categories.ts';
import { fromNow } from '../world/people.ts';
import { bestSelling, newest, type Product, productsIn, reduced, topRated } from '../world/products.ts';

/** The explorer's tabs, by their number. */
const tabs: Record<string, (list: Product[]) => Product[]> = {
  1: bestSelling,
  2: newest,
  3: reduced,
  4: topRated,
  5: (list) => list.filter(({ id }) => id % 4 === 0),
};

function inCategory(list: Product[], categoryID: string): Product[] {
  const wanted = Number(categoryID);
  const ids = [wanted, ...categories.filter(({ parentId }) => parentId === wanted).map(({ id }) => id)];
  return wanted ? list.filter((product) => ids.includes(product.categoryID)) : list;
}

const IMAGES = '2';

/** What the stores post: a picture or a promotion of each of their products. */
function storePosts(countryID: string, typeID: string, categoryID: string) {
  return inCategory(productsIn(countryID), categoryID)
    .map((product, at) => {
      const isImage = at % 2 === 0;
      const id = createHash('sha256').update(`product ${product.id}`).digest('hex').slice(0, 24);
      return {
        id,
        postType: isImage ? 'Image' : 'PromotionalProduct',
        title: product.name,
        text: product.description,
        tags: '',
        category: categories.find((category) => category.id === product.categoryID)?.name ?? '',
        dateCreated: fromNow(-1 - at * 5),
        numOfViews: at * 31,
        likesCount: at * 3,
        commentsCount: 0,
        isLiked: false,
        isFavourite: false,
        isDonationRequire: false,
        authorID: product.communityID,
        authorName: product.storeName,
        authorImage: product.storeLogo,
        communityTypeId: 2,
        createdByUserID: 0,
        ...(isImage ? { image: { url: product.image, imageIdentifier: `product-${product.id}` } } : { product }),
      };
    })
    .filter(({ postType }) => typeID === '0' || (typeID === IMAGES && postType === 'Image'));
}

/** Where the sections of the marketplace stand on the first page. */
const sections: Record<number, string> = {
  0: 'Categories',
  1: 'MarketLive',
  3: 'TopStores',
  5: 'BestSellingProduct',
  7: 'RandomProduct',
};

function timeline({ page, typeID, categoryID, countryID }: Record<string, string>, size: string) {
  const rows: object[] = pageOf(storePosts(countryID ?? '', typeID ?? '', categoryID ?? ''), page ?? '', Number(size));
  if (page === '1' && typeID === '0' && categoryID === '0') {
    for (const [at, postType] of Object.entries(sections)) rows.splice(Number(at), 0, { id: postType, postType });
  }
  return success(rows);
}

export const marketplace = [
  openOperation('GET Marketplace/GetMarketplaceCategories', () => success(categories)),
  operation(
    'GET Marketplace/GetProductsByCategoryId/:categoryID/:count/:countryID/:page/:typeID',
    ({ params: { categoryID, count, countryID, page, typeID } }) => {
      const products = inCategory(productsIn(countryID), categoryID);
      return success(pageOf(tabs[typeID]?.(products) ?? products, Number(page) + 1, Number(count)));
    },
  ),
  operation(
    'GET Marketplace/GetSubscribedTimeline/:memberID/:page/:typeID/:categoryID/:countryID/:pagesize',
    ({ params }) => timeline(params, params.pagesize),
  ),
  operation('GET Marketplace/GetPublicTimeline/:memberID/:page/:typeID/:categoryID/:countryID', ({ params }) =>
    timeline(params, '10'),
  ),
];
