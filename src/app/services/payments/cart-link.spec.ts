/*
 * Checks that a cart link survives being written into a query and read back, and that a query
 * picks the right cart lines in the right order. The first table goes through cartPage and
 * readCartLink, the second through readCartLink and linkedLines, so both depend on the same
 * reader.
 */
import { MemberCartItem } from '../../models/cart.model';
import { CartLink, cartPage, linkedLines, readCartLink } from './cart-link';

/**
 * Store 3 stands before 1 on purpose: sorting the ids on the way would fail the comparison. The
 * empty room travels as 0 and has to come back empty.
 */
const cart: CartLink = {
  memberID: 5001,
  room: '',
  isDirect: false,
  cartID: 0,
  storeIDs: [3, 1],
  lineIDs: [11, 14],
  addressID: 650_003,
};

it.each([
  { what: 'some lines of a cart', link: cart },
  { what: 'one booked line', link: { ...cart, cartID: 11, storeIDs: [3], lineIDs: [11] } },
  { what: 'a purchase at once in a live sale', link: { ...cart, isDirect: true, room: 'stream 1&2', lineIDs: [21] } },
])('hands over $what as it was chosen', ({ link }) => {
  // The base address only makes the relative path parseable. The room "stream 1&2" comes back
  // whole only if its ampersand is escaped.
  const query = new URL(cartPage(link)(), 'https://lumavo.example').searchParams;
  // Checked separately, because readCartLink takes the member from its argument and not from the
  // query.
  expect(query.get('member_id')).toBe('5001');
  expect(readCartLink(5001, Object.fromEntries(query))).toEqual(link);
});

const line = (id: number, communityID: number) => ({ id, product: { communityID } }) as MemberCartItem;
/**
 * The stores alternate, so grouping by store visibly changes the order: "3,1" gives 12, 14, then
 * 11, 13.
 */
const lines = [line(11, 1), line(12, 3), line(13, 1), line(14, 3)];

it.each([
  { query: {}, ids: [11, 12, 13, 14], why: 'all of the cart' },
  { query: { community_ids: '3,1' }, ids: [12, 14, 11, 13], why: 'the stores in the order of the link' },
  { query: { community_ids: ['3', '1'] }, ids: [12, 14, 11, 13], why: 'a key for each store' },
  { query: { community_ids: '3,1', line_ids: '11,14' }, ids: [14, 11], why: 'what was not ticked is not paid' },
  { query: { community_ids: '9' }, ids: [], why: 'nothing of this store is left' },
  { query: { community_ids: '9', is_direct_pay: 'true' }, ids: [11, 12, 13, 14], why: 'these lines are in no cart' },
  { query: { line_ids: '12', is_direct_pay: 'true' }, ids: [12], why: 'another device may buy something, too' },
  { query: { line_ids: '19', is_direct_pay: 'true' }, ids: [], why: 'nothing else takes the place of what is gone' },
  { query: { community_ids: '3', is_direct_pay: 'True' }, ids: [12, 14], why: 'only "true" is a purchase at once' },
])('takes the lines $ids: $why', ({ query, ids }) => {
  expect(linkedLines(lines, readCartLink(5001, query)).map(({ id }) => id)).toEqual(ids);
});
