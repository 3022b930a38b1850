/*
 * Tests the sheets of a live sale from the outside: they press buttons and type into fields, then
 * compare what the back end and the hub were told. Both write into one array, `heard`, so a single
 * comparison checks content and order. `isRefused` switches the fake back end between acceptance
 * and refusal, and beforeEach resets both before each test.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';

import { prepareOverlays, press } from '../../../testing/overlays';
import { LiveSessionModel } from '../../models/live-session.model';
import { ProductModel } from '../../models/product.model';
import { AuthenticationService } from '../../services/authentication.service';
import { Sheets } from '../../services/sheets';
import { chooseProductsToImport } from './import-products.component';
import { writeMerchantComment } from './live-session-merchant-comments.component';
import { manageSaleProducts } from './live-session-product-list-merchant.component';
import { addSaleProduct } from './merchant-add-product.component';

/**
 * The sale has a numeric id and a stream id. They differ on purpose, so that the expectations show
 * which of the two a call carries.
 */
const livesessionmodel = { id: 77, session_id: 'stream-77' } as LiveSessionModel;
const listed = { price: 900, quantity: 5, usedQuantity: 2, image: '', communityID: 20005, liveSessionID: 'stream-77' };
/**
 * The pot is not pinned and the mug is, so one list offers both a Pin and an Unpin button.
 */
const pot: ProductModel = { ...listed, id: 1, name: 'Pot' };
const mug: ProductModel = { ...listed, id: 2, name: 'Mug', isCurrentProduct: true };
/**
 * The answer to every recorded operation. It differs from what the tests send, which shows whether
 * the audience hears of the product as sent or as answered.
 */
const stored: ProductModel = { ...listed, id: 3, name: 'As the back end has it' };

/** What the back end and the hub have heard, in this order. */
let heard: unknown[][];
let isRefused: boolean;
let toasts: ReturnType<typeof prepareOverlays>;

/** A connection that always fails: the sheets must not wait for it. */
const connection = {
  // Records the call before it fails, so a message counts as heard although the connection rejects
  // it.
  invoke: (...call: unknown[]) => {
    heard.push(call);
    return Promise.reject(new Error('Not connected'));
  },
};

beforeEach(() => {
  heard = [];
  isRefused = false;
  // A refusal is an ordinary answer with the status "warning", not an error of the stream. The
  // flag is read at the time of the call, so a test may still set it after this setup.
  const answers = (operation: string) => (body: unknown) => {
    heard.push([operation, body]);
    return of({ status: isRefused ? 'warning' : 'success', message: 'So be it.', data: stored });
  };
  // Loading a list is not recorded, so `heard` holds only changes and messages to the hub.
  const lists =
    (...data: ProductModel[]) =>
    () =>
      of({ status: 'success', message: '', data });
  toasts = prepareOverlays({
    GetLiveSessionProducts: lists(pot, mug),
    GetStoreProducts: lists(pot, { ...stored, name: 'Sold out', usedQuantity: 5 }, mug),
    SetCurrentProduct: answers('SetCurrentProduct'),
    DeleteProduct: answers('DeleteProduct'),
    InsertProduct: answers('InsertProduct'),
    InsertUpdateLiveSessionComments: answers('InsertUpdateLiveSessionComments'),
  });
  const authentication = TestBed.inject(AuthenticationService);
  // DefaultStore reads its id from this record, and so 20005 is the store that a new product is
  // expected to carry.
  authentication.changeMember((member) => (member.organizationInfo = { id: 1, defaultChannelID: 20005 }));
  const country = { id: 167, currency: 'Rs.' } as never;
  vi.spyOn(authentication, 'GetCountryByCommunityID').mockReturnValue(
    of({ status: 'success', message: '', data: country }),
  );
  vi.spyOn(authentication, 'getCountryByRegionID').mockReturnValue(
    of({ status: 'success', message: '', data: [country] }),
  );
});

/**
 * Finds the field by its placeholder and sends the event that Ionic's fields send on typing. If no
 * field matches, nothing is typed, and the test fails only at its later expectations.
 */
function type(placeholder: string, value: string): void {
  const fields = document.querySelectorAll<HTMLInputElement>('ion-input, ion-textarea');
  const field = [...fields].find((candidate) => candidate.placeholder === placeholder);
  field?.dispatchEvent(new CustomEvent('ionInput', { detail: { value } }));
}

const shown = (selector: string) => vi.waitUntil(() => document.querySelector(selector));

/**
 * Pinning and removing write the sale's numeric id into the product as text, so 'stream-77'
 * becomes '77'. Unpinning leaves that field alone, which is why `unpinned` lacks it.
 */
const pinned = { ...pot, isCurrentProduct: true, liveSessionID: '77' };
const unpinned = { ...mug, isCurrentProduct: false };
const removed = { ...pot, liveSessionID: '77' };

describe('the products of a live sale', () => {
  beforeEach(
    () =>
      void manageSaleProducts(TestBed.inject(Sheets), {
        connection,
        sessionID: 77,
        channelID: 20005,
        livesessionmodel,
      }),
  );

  // For Pin and Remove the hub gets the very product that was sent. For Unpin it gets the one that
  // the back end answered.
  it.each([
    { presses: ['Pin'], sends: ['SetCurrentProduct', pinned], tells: ['NotifyCurrentProduct', pinned] },
    { presses: ['Unpin'], sends: ['SetCurrentProduct', unpinned], tells: ['NotifyCurrentProduct', stored] },
    {
      presses: ['Remove this product', 'Yes'],
      sends: ['DeleteProduct', removed],
      tells: ['NotifyDeleteProduct', removed],
    },
  ])('tells the audience what the back end has accepted: $presses.0', async ({ presses, sends, tells }) => {
    // One after the other, because 'Yes' belongs to the question that the first press brings up.
    for (const label of presses) await press(label);
    // Two entries are the request and the message to the hub, and the request must come first.
    await vi.waitUntil(() => heard.length === 2);
    expect(heard).toEqual([sends, [tells[0], livesessionmodel, tells[1]]]);
  });

  it('shows what is pinned as it was when the back end refuses', async () => {
    isRefused = true;
    await press('Pin');
    await vi.waitUntil(() => toasts.showFailure.mock.calls.length);
    // The mug is the last product and was pinned at the start. Pinning the pot takes its mark
    // away, so an Unpin button there means that the change was taken back.
    await vi.waitUntil(() => document.querySelector('app-sale-product:last-of-type [aria-label="Unpin"]'));
    expect(heard).toEqual([['SetCurrentProduct', pinned]]);
  });
});

it('tells the room a comment before it is stored, and keeps the sheet open while the comment is blank', async () => {
  // With a refusal the message to the hub is still expected, which shows that it does not depend
  // on storing.
  isRefused = true;
  // Kept and not awaited: it settles only when the sheet closes, and the blank comment must not
  // close it.
  const closed = writeMerchantComment(TestBed.inject(Sheets), connection, 'stream-77');
  await shown('app-message-field');
  type('Write something to comment', '  ');
  await press('Send');
  expect(toasts.showWarning).toHaveBeenCalledWith('Enter Comment!');

  type('Write something to comment', ' Hello ');
  await press('Send');
  await closed;
  // The spaces around the text stay: only the check for a blank comment trims it.
  const comment = { comment: ' Hello ', commentedByUser: 'Mina K', user_id: 1001, live_session_id: 'stream-77' };
  expect(heard).toEqual([
    ['SendMessage', 'Mina K', ' Hello ', 'stream-77'],
    ['InsertUpdateLiveSessionComments', comment],
  ]);
  expect(toasts.showWarning).toHaveBeenLastCalledWith('Unable to post your comment at this. please try again.');
});

it.each([false, true])('adds a product as it was typed (refused: %s)', async (refuses) => {
  isRefused = refuses;
  const closed = addSaleProduct(TestBed.inject(Sheets), { connection, sessionID: 'stream-77', livesessionmodel });
  await shown('app-merchant-add-product');
  type('Enter Product Name', 'Bowl');
  type('Enter Product price', '12.50');
  type('Enter Product Size', '');
  await press('Add');
  await closed;
  // The price stays the text that was typed, and the emptied size is sent as an empty text. Nobody
  // touches quantity and picture, and toEqual treats undefined properties as absent.
  const product = { name: 'Bowl', price: '12.50', size: '', liveSessionID: 'stream-77', communityID: 20005 };
  // After a refusal the audience hears nothing, so only the request remains.
  expect(heard).toEqual([
    ['InsertProduct', { ...product, isCurrentProduct: false }],
    ...(refuses ? [] : [['NotifyAddproduct', livesessionmodel, stored]]),
  ]);
  expect(toasts.showFailure).toHaveBeenCalledTimes(Number(refuses));
});

it('imports what is left of the chosen products, in the order of the choice', async () => {
  const chosen = chooseProductsToImport(TestBed.inject(Sheets), { id: 1, defaultChannelID: 20005 });
  await shown('app-import-products [type=checkbox]');
  const [first, second, ...others] = document.querySelectorAll<HTMLInputElement>('[type=checkbox]');
  // Three products are loaded but only two boxes appear: the one with 5 of 5 used is not offered.
  expect(others).toEqual([]);
  // Pot, mug, pot, pot: the choice grows to pot and mug, shrinks to mug, and ends as mug, pot.
  for (const box of [first, second, first, first]) box?.click();
  TestBed.tick();
  await press('Close');
  expect(await chosen).toEqual([mug, pot]);
});
