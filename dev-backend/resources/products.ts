/*
 * Serves the products of the stores: the owner's management of them, the lists for shoppers, live
 * sales and questions. Changes to an existing product pass through one function that finds the
 * product and checks its owner before it runs the action. The actions then alter the shared
 * product list or its objects in place, which is why the shop lists show the change at the next
 * request. New and edited products also go through one reader that turns typed values into numbers
 * and rejects incomplete ones.
 */
import type { NewProduct, ProductModel, ProductQAndA, TypedProduct } from '../../src/app/models/product.model.ts';
import type { Reply } from '../../src/app/models/reply.model.ts';
import { type Call, operation, refusal, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { findSession } from '../world/live-sessions.ts';
import { fullName } from '../world/people.ts';
import {
  addProduct,
  bestSelling,
  findProduct,
  newest,
  type Product,
  products as all,
  productsIn,
  productsOf,
  reduced,
  variantsOf,
  withVariants,
} from '../world/products.ts';
import { ask, questionsAbout } from '../world/questions.ts';

/** An order that looks random, but is the same for each page. */
const shuffled = (list: Product[]) => list.toSorted((one, other) => ((one.id * 37) % 101) - ((other.id * 37) % 101));

/** Only the owner changes the products of a store. */
function change({ account, body }: Call<never, { id: number }>, act: (product: Product) => Reply): Reply {
  // Ownership is judged by the stored product's communityID, not by one in the request. The action
  // runs only after both checks, and an unknown product gets the same refusal as one of another
  // store.
  const product = findProduct(body.id);
  return product && owns(account, product.communityID)
    ? act(product)
    : refusal('This product belongs to another store.');
}

/**
 * A store belongs to the account if its id is among the organisation's storeChannels. The double
 * negation turns a missing organisation or list into false.
 */
const owns = ({ user }: Account, communityID: number) =>
  !!user.organizationInfo?.storeChannels?.some(({ id }) => id === communityID);

/**
 * Price and quantity may arrive as text, so “12.5” becomes 12.5. The result is undefined for an
 * empty name, a price of 0 or a value that is no number, since comparisons with NaN are false. A
 * quantity of 0 is fine: the product is just sold out.
 */
function read<Body extends NewProduct>(typed: TypedProduct<Body>) {
  const product = { ...typed, price: Number(typed.price), quantity: Number(typed.quantity) };
  return product.name && product.price > 0 && product.quantity >= 0 ? product : undefined;
}

const incomplete = 'Please enter a name, a price and a quantity.';

/**
 * Requests that carry a whole product, whose live session id matters as well as its id.
 */
type Sent = Call<never, ProductModel>;

/** A live sale has two ids, and a product may have either. */
function isSoldIn({ liveSessionID: one = '' }: ProductModel, { liveSessionID: other = '' }: ProductModel): boolean {
  // Compares the sessions found, not the ids, so a product stored under one id of a sale matches a
  // request with the other. The first test rules out products without a session, which could
  // otherwise count as sold together.
  return !!one && findSession(one) === findSession(other);
}

/**
 * GetStoreProducts gives an empty list, not a refusal, to an account that doesn't own the store.
 * The random products are paged after sorting by a fixed rule: id 3 gives 111 % 101 = 10 and id 5
 * gives 185 % 101 = 84, so 3 comes first on each request. That keeps a product from turning up on
 * two pages.
 */
export const products = [
  operation('GET Store/GetStoreProducts/:communityID', ({ params: { communityID }, account }) =>
    success(owns(account, Number(communityID)) ? newest(productsOf(communityID)) : []),
  ),
  operation('POST Store/InsertProduct', ({ account, body }: Call<never, TypedProduct<NewProduct>>) => {
    const product = read(body);
    // A new product has no stored owner yet, so the store named in the request is checked. This
    // goes before the check for completeness.
    if (!owns(account, body.communityID)) return refusal('This store belongs to another member.');
    return product ? success(addProduct(product), 'The product has been added.') : refusal(incomplete);
  }),
  operation('POST Store/EditProduct', (call: Call<never, TypedProduct<ProductModel>>) =>
    change(call, (product) => {
      const edited = read(call.body);
      if (!edited) return refusal(incomplete);
      // Just these five fields are taken over. Whatever else the request contains, such as another
      // store or live session, is ignored.
      const { name, price, quantity, size = '', image } = edited;
      // Object.assign changes the stored product and returns it, so the reply shows the product as
      // it is now.
      return success(Object.assign(product, { name, price, quantity, size, image }), 'The product has been changed.');
    }),
  ),
  operation('POST Store/DeleteMainProduct', (call: Sent) =>
    change(call, (product) => {
      // The variants are collected before anything is removed. The list is shared, so it is cut in
      // place. Each product must occur once at most: a second indexOf would give -1, and splice
      // would then remove the last product of the list.
      for (const gone of [product, ...variantsOf(product)]) all.splice(all.indexOf(gone), 1);
      return success(null, 'The product has been deleted.');
    }),
  ),
  operation('POST Store/DeleteProduct', (call: Sent) =>
    change(call, (product) => {
      // The product must be in the sale that the request names, under either of its ids.
      if (!isSoldIn(product, call.body)) return refusal('The product is not in this live sale.');
      // The product stays in the store; it just loses its session and its place as the current
      // product.
      const removed = Object.assign(product, { liveSessionID: '', isCurrentProduct: false });
      return success(removed, 'The product has been taken out of the live sale.');
    }),
  ),
  operation('POST Store/SetCurrentProduct', (call: Sent) =>
    change(call, (product) => {
      const { isCurrentProduct = false, liveSessionID = '' } = call.body;
      // A sale shows one current product at a time, so the mark is first cleared from everything
      // in the sale. The product itself may be among them, which is why its own mark is set
      // afterwards.
      for (const other of all) if (isSoldIn(other, call.body)) other.isCurrentProduct = false;
      // Also puts the product into the sale, as the session id is stored with the mark. With
      // isCurrentProduct false or missing, the sale is left without a current product.
      return success(Object.assign(product, { isCurrentProduct, liveSessionID }));
    }),
  ),

  operation('GET Home/GetBestSellingProducts/:countryID', ({ params }) =>
    success(bestSelling(productsIn(params.countryID)).slice(0, 12)),
  ),
  operation('GET Home/GetRandomProducts/:count/:countryID/:page', ({ params: { count, countryID, page } }) =>
    success(pageOf(shuffled(productsIn(countryID)), page, Number(count))),
  ),
  operation('GET Home/GetProductsPromotions/:countryID/:page', ({ params: { countryID, page } }) =>
    success(pageOf(reduced(productsIn(countryID)), page)),
  ),
  operation('GET Store/GetBestSellingProductsByCommunityID/:communityID', ({ params }) =>
    success(bestSelling(productsOf(params.communityID)).slice(0, 10)),
  ),
  operation('GET Store/GetNewAtStore/:communityID', ({ params }) =>
    success(newest(productsOf(params.communityID)).slice(0, 10)),
  ),
  operation('GET Home/GetProductdetail/:productID', ({ params }) => {
    const product = findProduct(params.productID);
    // The reply is a list with a single product, not the bare product.
    return product ? success([withVariants(product)]) : refusal('This product is not sold any more.');
  }),

  operation('GET Store/GetProductQuestions/:productID/:channelID', ({ params }) => {
    const product = findProduct(params.productID);
    // An unknown product is treated like one without questions, so both end in the same warning.
    const questions = product ? questionsAbout(product) : [];
    // The warning still carries an empty list as its data.
    return questions.length ? success(questions) : refusal('There are no questions yet.', 'warning', []);
  }),
  operation('GET Store/GetTop2ProductQuestions/:productID/:channelID', ({ params }) => {
    const product = findProduct(params.productID);
    const questions = product ? questionsAbout(product) : [];
    // The reply is a pair: the first two questions and the number of all of them. With 5 questions
    // it holds two of them and 5.
    return questions.length
      ? success([questions.slice(0, 2), questions.length])
      : refusal('There are no questions yet.', 'warning');
  }),
  sentByMember('POST Store/InsertProductQuestions', ({ member_id, product_id, question }: ProductQAndA, { user }) => {
    const product = findProduct(product_id);
    // A question of spaces alone is refused, with the same message as an unknown product.
    if (!product || !question.trim()) return refusal('Please enter your question.');
    // The name is built from the account at this moment and handed over with the question.
    ask(product, member_id, fullName(user.memberInfo), question);
    return success();
  }),
];
