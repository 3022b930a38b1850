/*
 * Follows orders after the purchase: their payment, their cancellation and the reviews of what was
 * bought. The orders are placed straight at the back end, so no test has to go through a checkout.
 * Many steps then disturb one request, either by refusing it or by losing its answer. After a lost
 * answer the request may well have been carried out, and the screens must show what is really so.
 */
import { expect, type Page } from '@playwright/test';

import type { ReviewModel } from '../src/app/models/review.model.ts';
import { disturb, failedRequests, hold, lookAway, sentBy, signIn, test } from './members.ts';

// Several tests make requests fail on purpose, so the errors from this are expected in the whole
// file.
test.use({ expectedErrors: failedRequests });

const RED_SNEAKERS = 300_001;
const HEADPHONES = 300_009;

/** Signs in a new member who has ordered these products. */
async function bought(page: Page, order: { product_ids: number[]; status_id: number; serviceName: string }) {
  const { id: accountID } = await signIn(page);
  // Status 6 shows as Unconfirmed Payment and 16 as Paid, as the tests below check. The order has
  // to be there before the list is opened.
  await page.request.post('/stand-in/orders', { data: { accountID, ...order } });
  return accountID;
}

test('an unpaid order is asked about until its payment has arrived', async ({ page }) => {
  const accountID = await bought(page, { product_ids: [RED_SNEAKERS], status_id: 6, serviceName: 'Easypaisa' });
  await page.goto('/my_marketplace_orders');
  await disturb(page.request, accountID, 'POST Member/GetEasypaisaTxDetails', 'refuse');
  const ask = page.getByRole('button', { name: 'Order Inquiry' });
  await ask.tap();
  // The button must be usable again after a refusal, and the status below must not have changed.
  await expect(ask).toBeEnabled();
  await expect(page.getByText('Status: Unconfirmed Payment')).toBeVisible();
  await disturb(page.request, accountID, 'POST Member/GetEasypaisaTxDetails', 'lose');
  await ask.tap();
  // The answer was lost, so the page can't have the new status from it and has to find out in
  // another way.
  await expect(page.getByText('Status: Paid')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cancel' })).toBeHidden();
});

test('what was paid outside the app is there when the member is back, however often', async ({ page }) => {
  const order = { product_ids: [RED_SNEAKERS], status_id: 16, serviceName: 'Bank card' };
  const accountID = await bought(page, order);
  await page.goto('/my_marketplace_orders');
  const orders = page.getByText('Status: Paid');
  // The first round finds the one order from the start. Each round then adds another at the back
  // end and looks away, so the next expects one more, without a reload.
  for (const count of [1, 2, 3]) {
    await expect(orders).toHaveCount(count);
    await page.request.post('/stand-in/orders', { data: { accountID, ...order } });
    await lookAway(page);
  }
});

test('an unpaid order is cancelled with a reason, at the second try', async ({ page }) => {
  const accountID = await bought(page, { product_ids: [RED_SNEAKERS], status_id: 6, serviceName: 'Bank card' });
  await page.goto('/my_marketplace_orders');
  // Waits for the order to appear. Before that, the inquiry button would be missing in any case.
  // It is not offered for an order by bank card, unlike the Easypaisa order above.
  await expect(page.getByRole('button', { name: 'Details' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Order Inquiry' })).toBeHidden();
  await page.getByRole('button', { name: 'Cancel' }).tap();
  await page.getByRole('textbox', { name: 'Reason' }).fill('Wrong size');
  await disturb(page.request, accountID, 'POST Member/CancelOrder', 'refuse', { message: 'Not now.' });
  await page.getByRole('button', { name: 'Submit' }).tap();
  // The dialog shows the words of the back end and stays open with the reason, so Submit can be
  // tapped again without filling it in.
  await expect(page.getByText('Not now.')).toBeVisible();
  // Now the cancellation is accepted, but reading the orders afterwards is refused. The new status
  // must show all the same.
  await disturb(page.request, accountID, 'GET Store/GetStorePurchaseOrdersByMember/:memberID', 'refuse');
  await page.getByRole('button', { name: 'Submit' }).tap();
  await expect(page.getByText('Status: Cancelled')).toBeVisible();
});

test('an order whose cancellation got no answer shows whether it is cancelled', async ({ page }) => {
  const accountID = await bought(page, { product_ids: [RED_SNEAKERS], status_id: 6, serviceName: 'Bank card' });
  await page.goto('/my_marketplace_orders');
  await page.getByRole('button', { name: 'Cancel' }).tap();
  await page.getByRole('textbox', { name: 'Reason' }).fill('Wrong size');
  await disturb(page.request, accountID, 'POST Member/CancelOrder', 'lose');
  await page.getByRole('button', { name: 'Submit' }).tap();
  // The dialog can't say whether the order is cancelled. Once it is closed, the list must show
  // what has really happened.
  await expect(page.getByText('There was no answer.')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).tap();
  await expect(page.getByText('Status: Cancelled')).toBeVisible();
});

test.describe('a review', () => {
  test('has pictures, comes with one of the store, and can be changed', async ({ page }) => {
    const accountID = await bought(page, {
      product_ids: [RED_SNEAKERS, HEADPHONES],
      status_id: 16,
      serviceName: 'Bank card',
    });
    await page.goto('/my_marketplace_orders');
    await page.getByRole('button', { name: 'Details' }).tap();
    // Two products were ordered and each can be reviewed, so the first button is taken.
    await page.getByRole('button', { name: 'Give Review' }).first().tap();

    const submit = page.getByRole('button', { name: 'Submit' });
    // Nothing is filled in yet, and the rating of the product is asked for first. With that and
    // both texts given, the missing rating of the store still holds the review back.
    await submit.tap();
    await expect(page.getByText('Please select a rating')).toBeVisible();
    const stars = page.getByRole('radiogroup', { name: 'Rate this product' });
    await stars.getByRole('radio', { name: '4 stars' }).tap();
    await page.getByRole('textbox', { name: 'about this product' }).fill('They fit.');
    await page.getByRole('textbox', { name: 'about this store' }).fill('Friendly people.');
    await submit.tap();
    await expect(page.getByText('Please select a rating for store')).toBeVisible();
    await page.getByRole('radiogroup', { name: 'Rate this store' }).getByRole('radio', { name: '5 stars' }).tap();

    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Choose pictures' }).tap();
    const picture = 'dev-backend/media/products/sneakers-red.jpg';
    // The same file chosen twice counts as two pictures.
    await (await chooser).setFiles([picture, picture]);
    await expect(page.getByRole('button', { name: 'Remove the picture' })).toHaveCount(2);
    // The upload of the second picture fails. The review is sent without it.
    let uploads = 0;
    // The counter goes up before it is compared: the first upload passes with 1, the second is
    // broken off with 2, and later ones would pass.
    await page.route('**/pictures/upload', (route) => (++uploads === 2 ? route.abort() : route.continue()));
    await submit.dblclick();
    await expect(page.getByText('Thank you for your review!')).toBeVisible();
    await expect(page.getByText('Not all pictures could be uploaded.')).toBeVisible();
    const sent = async (operation: string) =>
      (await sentBy(page.request, accountID, operation)).map(({ body }) => body as ReviewModel);
    // Takes the first request apart from the rest. The rest must be empty, or the double click
    // would have sent two reviews.
    const [review, ...others] = await sent('POST Channel/AddReviews');
    expect(review).toMatchObject({ rating: 4, review: 'They fit.' });
    // Only whether there is an address counts. The picture that failed keeps its entry in the
    // review, but without a url.
    expect(review?.review_images?.map(({ url }) => !!url)).toEqual([true, false]);
    expect(others).toEqual([]);
    // The rating of the store travels in a request of its own, with its own text.
    expect(await sent('POST Channel/AddChannelRatings')).toMatchObject([{ rating: 5, review: 'Friendly people.' }]);

    // The page of the order knows that there is a review.
    await page.getByRole('button', { name: 'Check your Review' }).tap();
    await page.getByRole('button', { name: 'Edit your review' }).tap();
    // The form opens with the earlier answers, and the store is not rated a second time.
    await expect(stars.getByRole('radio', { name: '4 stars' })).toBeChecked();
    await expect(page.getByText('Rate this store')).toBeHidden();
    await page.getByRole('button', { name: 'Remove the picture' }).last().tap();
    await page.getByRole('textbox', { name: 'about this product' }).fill('They still fit.');
    await submit.tap();
    // The text field may still hold the same words, so the text has to be found outside of it to
    // show that the review was saved.
    await expect(page.getByText('They still fit.').and(page.locator(':not(textarea)')).first()).toBeVisible();
    // Index 1 is the second request, the change. A removed picture is not left out of it but sent
    // as not active.
    expect((await sent('POST Channel/AddReviews'))[1]).toMatchObject({
      review: 'They still fit.',
      review_images: [{ is_active: true }, { is_active: false }],
    });
  });

  test('has arrived where its answer is lost, and the member hears when the rating of the store has not', async ({
    page,
  }) => {
    const accountID = await bought(page, { product_ids: [HEADPHONES], status_id: 16, serviceName: 'Bank card' });
    await page.goto('/my_marketplace_orders');
    await page.getByRole('button', { name: 'Details' }).tap();
    await page.getByRole('button', { name: 'Give Review' }).tap();
    for (const about of ['product', 'store']) {
      const stars = page.getByRole('radiogroup', { name: `Rate this ${about}` });
      await stars.getByRole('radio', { name: '5 stars' }).tap();
      await page.getByRole('textbox', { name: `about this ${about}` }).fill('Great.');
    }
    // Both requests go wrong, but differently. The review has arrived and only its answer is lost,
    // while the rating of the store is refused, so the member must get a different message for
    // each.
    await disturb(page.request, accountID, 'POST Channel/AddReviews', 'lose');
    await disturb(page.request, accountID, 'POST Channel/AddChannelRatings', 'refuse');
    await page.getByRole('button', { name: 'Submit' }).tap();
    await expect(page.getByText('Your review has been saved.')).toBeVisible();
    await expect(page.getByText('your rating of the store is not.')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Check your Review' })).toBeVisible();

    // No review has this id, so the screen must say so and offer nothing to submit.
    await page.goto('/add-review?id=1234567');
    await expect(page.getByText('This review is not there any more.')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Submit' })).toBeHidden();
  });

  test('counts on the page of its order, also where its answer comes after the way back', async ({ page }) => {
    await bought(page, { product_ids: [HEADPHONES], status_id: 16, serviceName: 'Bank card' });
    await page.goto('/my_marketplace_orders');
    await page.getByRole('button', { name: 'Details' }).tap();
    await page.getByRole('button', { name: 'Give Review' }).tap();
    // The stars of the store have the same names, and those of the product come first.
    await page.getByRole('radio', { name: '5 stars' }).first().tap();
    await page.getByRole('textbox', { name: 'about this product' }).fill('Great.');
    const letGo = await hold(page, '**/Channel/AddReviews');
    await page.getByRole('button', { name: 'Submit' }).tap();
    await page.goBack();
    // The request is still held, so the order can't know of a review yet. Without this check, the
    // change after the release would prove nothing.
    await expect(page.getByRole('button', { name: 'Give Review' })).toBeVisible();
    letGo();
    // The page was opened before the answer came, and has to take it in without being loaded
    // again.
    await expect(page.getByRole('button', { name: 'Check your Review' })).toBeVisible();
  });
});
