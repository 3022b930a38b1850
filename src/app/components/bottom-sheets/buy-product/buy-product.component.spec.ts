/*
 * Runs one purchase through the real sheet with a mocked back end, from the choice of a quantity
 * to the messages for the room. Three tries follow each other: the first is refused for lack of
 * stock, the second is stored but its answer is lost, and the third finds the stored line and
 * sends nothing. The order of the prepared answers therefore has to match the order of the
 * presses.
 */
import { TestBed } from '@angular/core/testing';
import { Observable, of, throwError } from 'rxjs';

import { prepareOverlays, press } from '../../../../testing/overlays';
import { MemberCart } from '../../../models/cart.model';
import { AuthenticationService } from '../../../services/authentication.service';
import { RequestFailure, UnknownOutcome } from '../../../services/rest-client';
import { Sheets } from '../../../services/sheets';
import { buyProduct } from './buy-product.component';

const reply = (status: string, data: unknown = null) => of({ status, message: '', data });

it('tells the room of a live sale what was bought, and buys it once, also when the answer and the first looks into the cart are lost', async () => {
  const variant = {
    id: 12,
    parentID: 7,
    name: 'Cap',
    price: 1.1,
    color: 'Red',
    quantity: 9,
    image: '',
    communityID: 1,
  };
  // The product that is opened has id 7 and its only variant id 12. The cart gets 12, while the
  // message about the quantity names the parent, 7.
  const product = { ...variant, id: 7, parentID: 0, brand: 'Lumo', variantsJson: JSON.stringify([variant]) };
  const lines: unknown[] = [];
  // The answer given once comes first: a warning that 1 is left. Later calls store the line and
  // then fail with an unknown outcome. The stored line has no product, so the name shown at the
  // end must come from the line that was sent.
  const AddCartItem = vi
    .fn(({ memberCart }: MemberCart): Observable<unknown> => {
      lines.push({ ...memberCart, product: null });
      return throwError(() => new UnknownOutcome());
    })
    .mockReturnValueOnce(reply('warning', { quantity: 1 }));
  // The first look comes before the first try, the second after the lost answer. Both fail; the
  // third, at the last press, finds the line.
  const GetMemberCartItems = vi
    .fn((): Observable<unknown> => reply('success', [...lines]))
    .mockReturnValueOnce(throwError(() => new RequestFailure()))
    .mockReturnValueOnce(throwError(() => new RequestFailure()));
  prepareOverlays({
    AddCartItem,
    GetMemberCartItems,
    GetProductdetail: () => reply('success', [product]),
    GetTop2Reviews: () => reply('warning'),
    GetTop2ProductQuestions: () => reply('warning'),
  });
  vi.spyOn(TestBed.inject(AuthenticationService), 'GetCountryByCommunityID').mockReturnValue(
    reply('success', { id: 167, currency: 'Rs.' }) as never,
  );
  const say = vi.fn(() => true);
  const session = { id: 84, session_id: 'stream-84', community_id: 20, community_name: 'Caps & Co' };
  void buyProduct(TestBed.inject(Sheets), product, { session, room: { say } });

  // The quantity starts at 1, so two presses make it 3, and 3 × 1.1 is expected as 3.3.
  await press('One more');
  await press('One more');
  await press('Add To Cart');
  await press('Back to product');
  // A refused try must not be announced.
  expect(say).not.toHaveBeenCalled();

  await press('Add To Cart');
  // Waits until the look after the lost answer has been made, before the member presses again.
  await vi.waitUntil(() => GetMemberCartItems.mock.calls.length === 2);
  await press('Add To Cart');
  await vi.waitUntil(() => document.querySelector('app-added-to-cart strong')?.textContent === 'Cap');
  await press('Continue Shopping');
  // Two sends for three presses: the last one was settled by the cart alone.
  expect(AddCartItem).toHaveBeenCalledTimes(2);
  expect(AddCartItem).toHaveBeenLastCalledWith(
    expect.objectContaining({
      member_id: 5001,
      memberCart: expect.objectContaining({
        product_id: 12,
        quantity: 3,
        unit_price: 3.3,
        live_session_id: 84,
        communityId: 20,
        country_id: 167,
      }) as unknown,
    }),
  );
  const purchase = { quantity: 3, storeId: 20, storeName: 'Caps & Co', memberId: 5001 };
  expect(say.mock.calls).toEqual([
    [
      'buy',
      expect.objectContaining({
        ...purchase,
        sessionId: 'stream-84',
        productId: 12,
        product_name: 'Cap',
        description: 'Mina K has bought 3 Cap',
        current_user_description: ' You bought 3 Cap',
      }),
    ],
    [
      'changeQuantity',
      expect.objectContaining({
        ...purchase,
        productId: 7,
        description: 'Cap has been purchased by Mina K',
        current_user_description: 'Cap has been purchased by you',
      }),
    ],
  ]);
});
