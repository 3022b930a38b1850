/*
 * Checks SaleOffer together with its loading: what the member sees after messages of the room,
 * after a remembered history and after a refused reload. Each test opens a sale against a small
 * back end that knows a cap, marked as on show, and a mug. Messages go in through hear or
 * remember, and the result is read from the signals shown and count. As these settle later, the
 * tests wait for a look instead of expecting it at once.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';

import { isReadableMessage } from '../../../../helpers/live/readable';
import { LiveEvent, LiveSocketMessage } from '../../../../models/live-socket-message.model';
import { ProductModel } from '../../../../models/product.model';
import { ApiService } from '../../../../services/api.service';
import { WatchedSession } from '../../watched-session';
import { SaleOffer } from './sale-offer';

const product = (id: number, name: string, given: Partial<ProductModel> = {}): ProductModel => ({
  id,
  name,
  price: 900,
  image: '',
  communityID: 20,
  totalQuantity: 5,
  ...given,
});
const cap = product(7, 'Cap', { isCurrentProduct: true });
const mug = product(8, 'Mug');

/**
 * SaleOffer gets its ApiService by injection, so it has to be created where injection works, as in
 * a field of a component.
 */
@Component({ template: '' })
class PageComponent {
  /**
   * Hands over the record alone, hence the cast. Its id is there from the start, so loading needs
   * no further step.
   */
  readonly offer = new SaleOffer({ record: signal({ id: 3 }) as unknown as WatchedSession['record'] });
}

/** A sale whose back end has the cap on show, and a mug. */
function openSale(isRefused = () => false): SaleOffer {
  // Asked for 0 it lists both products, for 8 only the mug, and for 9 nothing, like a product that
  // isn't sold here.
  const products = (asked: number) => [cap, mug].filter(({ id }) => !asked || id === asked);
  // Calls isRefused on each request, which lets a mock in its place count the requests as well.
  const GetLiveSessionProducts = (_: number, asked = 0) =>
    of(isRefused() ? { status: 'error', data: null } : { status: 'success', data: products(asked) });
  // Has to come before the component is created, since the test module can't be changed
  // afterwards.
  TestBed.configureTestingModule({ providers: [{ provide: ApiService, useValue: { GetLiveSessionProducts } }] });
  return TestBed.createComponent(PageComponent).componentInstance.offer;
}

const said = (event: LiveEvent, data?: object): LiveSocketMessage => ({
  doc_id: '1',
  socket_user_id: '2',
  username: 'Sana Malik',
  stream_id: 'sale',
  event,
  data,
});
const sold = (data: object) => said('changeQuantity', { quantity: 2, ...data });
const pinned = (shown?: object) => said('pinProduct', { product: shown });
const unpinned = said('unPinProduct');

/** As the member sees it. */
const capWith = (left: number) => `Cap for 900, ${left} left`;
/**
 * Puts name, price and stock into one text, so a single comparison covers them all. With nothing
 * on show it is undefined.
 */
const lookOf = (offer: SaleOffer) => {
  const shown = offer.shown();
  return shown && `${shown.name} for ${shown.price}, ${shown.totalQuantity} left`;
};

// The false pin carries id 8 with another name and price, yet the mug must appear with the back
// end's 900 and 5. Six pieces sold out of 5 leave -1. Cases without a count expect the 2 products
// of the back end.
it.each<{ why: string; news: LiveSocketMessage[]; shows?: string | undefined; count?: number }>([
  { why: 'the host shows another product', news: [pinned(mug)], shows: 'Mug for 900, 5 left' },
  {
    why: 'what anybody says of a product is not believed',
    news: [pinned({ id: 8, name: 'Your card has expired', price: 'Call 0300 1234567' })],
    shows: 'Mug for 900, 5 left',
  },
  { why: 'it is not sold here', news: [pinned({ ...mug, id: 9 })], shows: undefined },
  { why: 'a pin without a product is none', news: [pinned()] },
  { why: 'a pinned product needs an id', news: [pinned({ ...mug, id: 0 }), pinned({ ...mug, id: 'mug' })] },
  { why: 'the host shows nothing any more', news: [unpinned], shows: undefined },
  { why: 'a variant names its product', news: [sold({ productId: 7 })], shows: capWith(3) },
  {
    why: 'without variants only the words name it',
    news: [sold({ productId: 0, description: 'Cap has been purchased by Sana Malik' })],
    shows: capWith(3),
  },
  {
    why: 'less than none may be left when the messages are late',
    news: [sold({ productId: 7, quantity: 6 })],
    shows: capWith(-1),
  },
  { why: 'another product was sold', news: [sold({ productId: 8 })] },
  {
    why: 'another product has a longer name',
    news: [sold({ productId: 0, description: 'Cap and scarf has been purchased by Sana Malik' })],
  },
  { why: 'the store offers more', news: [said('importProductCount', { productCount: 9 })], count: 9 },
  { why: 'a number has no words', news: [said('importProductCount', { productCount: 'Call 0300 1234567' })] },
])('takes from the room what it means: $why', async ({ news, count = 2, ...expected }) => {
  const offer = openSale();
  // The cap has to be there first, or a purchase would find no stock to lower.
  await vi.waitFor(() => expect(lookOf(offer)).toBe(capWith(5)));
  // Messages that aren't readable never get to the offer, so these cases cover the filter and the
  // offer together.
  for (const message of news.filter(isReadableMessage)) offer.hear(message);
  // Looks for the key and not for its value: shows set to undefined means that nothing is on show,
  // while a case without it expects the cap with its 5.
  const shows = 'shows' in expected ? expected.shows : capWith(5);
  await vi.waitFor(() => expect([lookOf(offer), offer.count()]).toEqual([shows, count]));
});

it.each<{ why: string; history: LiveSocketMessage[]; shows: string | undefined }>([
  { why: 'the last pin counts', history: [unpinned, pinned(cap), pinned(mug), pinned()], shows: 'Mug' },
  { why: 'it was taken down since', history: [pinned(mug), unpinned], shows: undefined },
  { why: 'nobody has said anything', history: [sold({ productId: 7 })], shows: 'Cap' },
])('shows who joins late what is on show now, also when the back end still marks another: $why', async (story) => {
  const offer = openSale();
  // Comes without waiting for the list, unlike in the test above, so the history must hold
  // whichever of the two is ready first.
  offer.remember(story.history);
  await vi.waitFor(() =>
    expect([offer.shown()?.name, offer.shown()?.totalQuantity]).toEqual([story.shows, story.shows && 5]),
  );
  // The back end still marks the cap, so loading again must not bring it back over the mug or over
  // an empty show.
  offer.reload();
  await vi.waitFor(() => expect(offer.count()).toBe(2));
  expect(offer.shown()?.name).toBe(story.shows);
});

it('keeps what is on show after a look that was refused', async () => {
  const isRefused = vi.fn(() => false);
  const offer = openSale(isRefused);
  await vi.waitFor(() => expect(lookOf(offer)).toBe(capWith(5)));
  // Forgets the requests made while opening, so that the count below starts at the reload, and
  // refuses from here on.
  isRefused.mockClear().mockReturnValue(true);
  offer.reload();
  // Waits until both requests of the reload have been made. Checking sooner would prove nothing,
  // as the old look is still there anyway.
  await vi.waitFor(() => expect(isRefused).toHaveBeenCalledTimes(2));
  // Lets the work that is still queued run first, so that a look lost through the refusal would
  // show in the next line.
  await new Promise((answered) => setTimeout(answered));
  expect([lookOf(offer), offer.count()]).toEqual([capWith(5), 2]);
});
