/*
 * Tests the way from the cart to a paid order, including refusals, lost answers and vouchers. The
 * tests fill the cart of a newly signed-in member through requests and do the rest in the browser.
 * What the page shows is compared with the payments that the server received from this member, so
 * that a payment sent twice or with wrong contents is noticed.
 */
import { expect, type Page } from '@playwright/test';

import { addAddress, disturb, failedRequests, fillCart, hold, payInTheDark, sentBy, signIn, test } from './members.ts';

const BACKPACK = 300_007;
const SPEAKER = 300_010;
const HANDBAG = 300_008;
/** From a store that takes dollars. */
const TEDDY = 300_035;

/** Opens the cart of a new member with one of each product. */
async function openCart(page: Page, products: number[]) {
  // The cart is filled before the page opens, so that it is there at the first load. The payments
  // are only fetched when the returned function is called.
  const member = await signIn(page);
  await fillCart(page.request, member, products);
  await page.goto('/member-cart?mycart=1');
  return { id: member.id, payments: () => sentBy(page.request, member.id, 'POST Member/MakePayment') };
}

/**
 * Exact names matter here: "Proceed" would otherwise also match "Proceed to Checkout".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('the ticked stores are paid with a voucher, and the others stay in the cart', async ({ page }) => {
  const { payments } = await openCart(page, [BACKPACK, SPEAKER, HANDBAG, TEDDY]);
  // The checkout refuses twice, first for the missing address and then for the mixed regions.
  // Unticking the store that takes dollars removes the second reason.
  await button(page, 'Proceed to Checkout').tap();
  await expect(page.getByText('Please add address to proceed')).toBeVisible();
  await addAddress(page);
  await button(page, 'Proceed to Checkout').tap();
  await expect(page.getByText('Only items from the same region')).toBeVisible();
  await page.getByRole('checkbox', { name: 'The Little Toy Box' }).uncheck();
  await button(page, 'Proceed to Checkout').tap();

  await page.getByRole('textbox', { name: 'Coupon Code' }).fill('WELCOME500');
  await button(page, 'Apply').tap();
  // The deliveries cost 150 and 280, and the voucher takes off 500, so goods for 25000 come to
  // 24930.
  await expect(page.getByText('Rs. 24930')).toBeVisible();
  await page.getByRole('radio', { name: 'JazzCash' }).tap();
  await page.getByRole('textbox', { name: 'JazzCash ID/Number' }).fill('03001112222');
  await button(page, 'Send Payment Request').tap();
  await button(page, 'Yes').tap();
  await expect(page.getByText('Your order of Rs. 24930 has been placed successfully.')).toBeVisible();
  // The list must have exactly one payment, while fields that are not named here are ignored.
  expect(await payments()).toMatchObject([
    {
      body: {
        paymentType: 'CartPurchase',
        Amount: '24930',
        marketPlacePayment: {
          voucher_id: 8001,
          payment_service_customer_id: '03001112222',
          // The products of the first store are in two parts of the cart, but it only charges one delivery.
          purchase_orders: [{ shipping_price: 150 }, { shipping_price: 280 }, { shipping_price: 0 }],
        },
      },
    },
  ]);

  // A reload shows what the server still has in the cart: only the product of the unticked store.
  await page.reload();
  await expect(page.getByRole('checkbox')).toHaveCount(1);
  await expect(page.getByText('Teddy Bear')).toBeVisible();
});

test('a new order is among those that were open before it was paid', async ({ page }) => {
  await openCart(page, [BACKPACK]);
  await addAddress(page);
  // Opens the list while it is empty, so that the steps back at the end return to a page that was
  // seen before the order.
  await page.goto('/my_marketplace_orders');
  await expect(page.getByText('No orders to show')).toBeVisible();
  await page.getByRole('main').getByRole('button', { name: 'Marketplace' }).tap();
  await page.getByLabel('Cart').tap();
  await button(page, 'Proceed to Checkout').tap();
  await page.getByRole('radio', { name: 'Cash on delivery' }).tap();
  await button(page, 'Proceed').tap();
  await expect(page.getByText('has been placed successfully.')).toBeVisible();
  // Goes back instead of loading the address again, because the new order must appear on the
  // earlier page.
  await page.goBack();
  await page.goBack();
  await expect(page.getByText('Status: Booked')).toBeVisible();
});

test.describe('when something goes wrong', () => {
  test.use({ expectedErrors: failedRequests });

  test('a payment waits for its delivery charge, and is tried again without a voucher that was dropped', async ({
    page,
  }) => {
    const { id, payments } = await openCart(page, [BACKPACK]);
    await addAddress(page);
    // Holds back the answer with the delivery charges until tellCharges is called. Until then the
    // sum isn't known, and the button must stay disabled.
    const tellCharges = await hold(page, '**/GetAllDeliveryChargesByProductIDs/**');
    await disturb(page.request, id, 'POST Member/MakePayment', 'refuse', { message: 'The shop is closed today.' });
    await button(page, 'Proceed to Checkout').tap();
    await page.getByRole('textbox', { name: 'Coupon Code' }).fill('WELCOME500');
    await button(page, 'Apply').tap();
    await expect(page.getByText('Great, Coupon is valid!')).toBeVisible();
    await page.getByRole('radio', { name: 'Cash on delivery' }).tap();
    await expect(button(page, 'Proceed')).toBeDisabled();
    tellCharges();
    // The second click of the pair must not send another payment; the empty rest of the list below
    // proves it.
    await button(page, 'Proceed').dblclick();
    await expect(page.getByText('The shop is closed today.')).toBeVisible();

    // Choosing coins drops the voucher, so the next attempt must carry the coins alone.
    await page.getByRole('switch', { name: 'Redeem 40 Coins' }).tap();
    await button(page, 'Proceed').dblclick();
    await expect(page.getByText('Your order of Rs. 5730 has been placed successfully.')).toBeVisible();
    const [first, second, ...more] = await payments();
    expect(more).toEqual([]);
    // Without a discount the order costs 5750. The voucher makes it 5250, and 40 coins worth 20
    // make it 5730.
    expect(first).toMatchObject({ body: { Amount: '5250', marketPlacePayment: { voucher_id: 8001 } } });
    expect(second).toMatchObject({ body: { Amount: '5730', marketPlacePayment: { coins: 40, discount: 20 } } });
    // toMatchObject says nothing about extra fields, so the absence of the voucher needs its own
    // check.
    expect(second).not.toHaveProperty('body.marketPlacePayment.voucher_id');
  });

  test('after a payment without an answer, the same product is bought once more only when the member wants that', async ({
    page,
  }) => {
    const member = await signIn(page);
    const payments = () => sentBy(page.request, member.id, 'POST Member/MakePayment');
    const fill = async () => {
      await fillCart(page.request, member, [BACKPACK]);
      await page.goto('/member-cart?mycart=1');
    };
    const pay = async () => {
      await button(page, 'Proceed to Checkout').tap();
      await page.getByRole('radio', { name: 'Cash on delivery' }).tap();
      await button(page, 'Proceed').tap();
    };
    await payInTheDark(page);
    await fill();
    await addAddress(page);
    await pay();
    // The server has the payment although the page gets no answer, so the test has to ask the
    // server.
    await expect.poll(async () => (await payments()).length).toBe(1);
    // The same product goes into the cart again, which makes the next payment look like a
    // repetition of the first.
    await fill();
    await pay();
    await expect(page.getByText('Your earlier request has arrived.')).toBeVisible();
    // The second attempt led to the notice and not to a second order.
    expect(await payments()).toHaveLength(1);
    // Only this choice lets the same purchase through as a new one, which brings the count to two.
    await button(page, 'Start again').tap();
    await pay();
    await expect(page.getByText('Your order of Rs. 5750 has been placed successfully.')).toBeVisible();
    expect(await payments()).toHaveLength(2);
  });

  test('what could not be removed is still there', async ({ page }) => {
    const { id } = await openCart(page, [BACKPACK, SPEAKER]);
    // Only the first removal is refused; the same steps succeed when they are repeated below.
    await disturb(page.request, id, 'GET Member/RemoveMemberCartItem/:id', 'refuse', { message: 'Not now.' });
    const remove = button(page, 'Remove City Backpack');
    await remove.tap();
    await button(page, 'Yes').tap();
    await expect(page.getByText('Not now.')).toBeVisible();
    await remove.tap();
    await button(page, 'Yes').tap();
    await expect(remove).toBeHidden();
    // The removal must take away the chosen product and leave the other.
    await expect(button(page, 'Remove Pocket Speaker')).toBeVisible();
  });
});
