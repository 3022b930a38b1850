/*
 * Checks the three functions that work out the state of a sale from a loaded list, a single
 * message and the messages of the past. They are pure, so each table gives a state and an input
 * and compares the result, without a component or a back end. The cases start from the same sale:
 * the cap with id 7 and a stock of 5 is on show, and 4 products are counted.
 */
import { LiveEvent, LiveSocketMessage } from '../../../../models/live-socket-message.model';
import { ProductModel } from '../../../../models/product.model';
import { afterHistory, afterLoading, afterMessage, SaleState } from './sale-news';

const product = (id: number, name: string, given: Partial<ProductModel> = {}): ProductModel => ({
  id,
  name,
  price: 900,
  image: '',
  communityID: 20,
  totalQuantity: 5,
  ...given,
});
const cap = product(7, 'Cap');
const mug = product(8, 'Mug');

const said = (event: LiveEvent, data?: object): LiveSocketMessage => ({
  doc_id: '1',
  socket_user_id: '2',
  username: 'Sana Malik',
  stream_id: 'sale',
  event,
  data,
});
/**
 * Two pieces unless a case says otherwise, so the cap's stock falls from 5 to 3. The given data
 * comes last and can replace the quantity.
 */
const sold = (data: object) => said('changeQuantity', { quantity: 2, ...data });
const pinned = (shown?: ProductModel) => said('pinProduct', { product: shown });
const unpinned = said('unPinProduct');

const sale: SaleState = { currentProduct: cap, productCount: 4 };
/**
 * Keeps the rest of the cap, so the comparison also notices a lost name or price.
 */
const withStock = (totalQuantity: number) => ({ currentProduct: { ...cap, totalQuantity } });

// The changes name only what differs from the state before, and an empty object means that nothing
// does. The late message takes 2 from 1 and must give -1, not 0. 'Cap and scarf' begins with 'Cap'
// as well, so the comparison of the words has to reach past the name.
it.each<{ why: string; message: LiveSocketMessage; changes: Partial<SaleState>; before?: Partial<SaleState> }>([
  { why: 'the host shows another product', message: pinned(mug), changes: { currentProduct: mug } },
  { why: 'a pin without a product is none', message: pinned(), changes: {} },
  { why: 'a pinned product needs an id', message: pinned({ ...mug, id: 0 }), changes: {} },
  { why: 'the host shows nothing any more', message: unpinned, changes: { currentProduct: undefined } },
  { why: 'a variant names its product', message: sold({ productId: 7 }), changes: withStock(3) },
  {
    why: 'without variants only the words name it',
    message: sold({ productId: 0, description: 'Cap has been purchased by Sana Malik' }),
    changes: withStock(3),
  },
  {
    why: 'less than none may be left when the messages are late',
    before: withStock(1),
    message: sold({ productId: 7 }),
    changes: withStock(-1),
  },
  { why: 'another product was sold', message: sold({ productId: 8 }), changes: {} },
  {
    why: 'another product has a longer name',
    message: sold({ productId: 0, description: 'Cap and scarf has been purchased by Sana Malik' }),
    changes: {},
  },
  {
    why: 'nothing is shown whose stock could fall',
    before: { currentProduct: undefined },
    message: sold({ productId: 7 }),
    changes: {},
  },
  {
    why: 'the store offers more',
    message: said('importProductCount', { productCount: 9 }),
    changes: { productCount: 9 },
  },
  { why: 'a donation is no matter of the sale', message: said('donate', { quantity: 1 }), changes: {} },
])('takes from the room what it means: $why', ({ before, message, changes }) => {
  // The case's own start replaces parts of the common one and belongs to the expected state, too.
  const known = { ...sale, ...before };
  expect(afterMessage(known, message)).toEqual({ ...known, ...changes });
});

// In the fourth case the last pin has id 7, like the loaded cap, so the loaded stock of 5 stays
// and the 50 of the message is dropped. In the second the last word is the unpin, which clears the
// product.
it.each<{ why: string; history: LiveSocketMessage[]; shown: ProductModel | undefined }>([
  { why: 'the last pin counts', history: [pinned(cap), pinned(mug), pinned()], shown: mug },
  { why: 'it was taken down since', history: [pinned(mug), unpinned], shown: undefined },
  { why: 'it was shown again', history: [pinned(mug), unpinned, pinned(mug)], shown: mug },
  {
    why: 'the loaded record has the newer stock',
    history: [unpinned, pinned(product(7, 'Cap', { totalQuantity: 50 }))],
    shown: cap,
  },
  {
    why: 'purchases before are in the stock already',
    history: [sold({ productId: 7 }), said('importProductCount', { productCount: 1 })],
    shown: cap,
  },
])('shows who joins late what is on show now: $why', ({ history, shown }) => {
  // The count has to stay at 4 even where the history tells of 1, since only pins and unpins are
  // taken from it.
  expect(afterHistory(sale, history)).toEqual({ ...sale, currentProduct: shown });
});

it.each([
  {
    why: 'the last one marked is on show',
    loaded: [mug, product(9, 'Hat', { isCurrentProduct: true }), mug],
    shown: 9,
    count: 3,
  },
  { why: 'with none marked, the one from the room stays', loaded: [mug], shown: 7, count: 1 },
  { why: 'an empty list says nothing', loaded: [], shown: 7, count: 4 },
])('counts what a sale offers: $why', ({ loaded, shown, count }) => {
  // Rows are counted, not different products: mug, hat and mug make 3. The empty list leaves both
  // the cap and the 4 as they were.
  const { currentProduct, productCount } = afterLoading(sale, loaded);
  expect([currentProduct?.id, productCount]).toEqual([shown, count]);
});
