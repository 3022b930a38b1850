/*
 * Pays for donations and tickets from the home timeline while something goes wrong on the way. A
 * refused card may be tried again, but a payment without an answer has to be found again and not
 * sent a second time. The requests recorded for the member show how many payments really went out.
 */
import { expect, type Page } from '@playwright/test';

import { disturb, failedRequests, payByCard, payInTheDark, sentBy, signIn, test } from './members.ts';

test.use({ expectedErrors: failedRequests });

/** Signs a new member in and shows the events of the home timeline. */
async function openEvents(page: Page) {
  const member = await signIn(page);
  await page.goto('/home_member');
  await page.getByRole('button', { name: 'Events' }).tap();
  return member;
}

test('a card that was refused is corrected, and the donation arrives once', async ({ page }) => {
  const { id, emailAddress } = await openEvents(page);
  await page.getByRole('button', { name: 'Support' }).first().tap();
  await page.getByRole('checkbox', { name: 'Click here to indicate' }).check();
  await page.getByRole('button', { name: 'Proceed to Pay' }).tap();
  // Typed key by key, '012,50' becomes 12.50: the leading zero goes, and the comma turns into a
  // point.
  await page.getByRole('textbox', { name: 'Amount' }).pressSequentially('012,50');
  await page.getByRole('button', { name: 'Donate' }).last().tap();
  await page.getByRole('radio', { name: 'Pay using your card' }).tap();
  await page.getByRole('button', { name: 'Next' }).tap();
  await payByCard(page, emailAddress);
  await expect(page.getByText("You've paid Rs. 12.50")).toBeVisible();
  // Two requests are expected, the refused card and the corrected one. The code 012 keeps its zero
  // only because it is sent as text.
  expect(await sentBy(page.request, id, 'POST Member/MakePayment')).toMatchObject([
    { body: { creditCard: { number: '4111111111110002' } } },
    { body: { creditCard: { number: '4111111111111111', cvv: '012' }, amount: '12.50', paymentType: 'Donation' } },
  ]);
});

test('tickets whose payment got no answer are found among those that the member has', async ({ page }) => {
  const { id } = await openEvents(page);
  await page.getByRole('button', { name: 'Buy Tickets' }).first().tap();
  await page.getByRole('textbox', { name: 'Number Of Tickets' }).fill('3');
  // Three tickets for 1350 come to 450 each.
  await expect(page.getByText('Rs. 1350')).toBeVisible();
  await page.getByRole('button', { name: 'Next' }).tap();
  await page.getByRole('radio', { name: 'Easypaisa' }).tap();
  await page.getByRole('button', { name: 'Next' }).tap();
  await page.getByRole('textbox', { name: 'Easypaisa Number' }).fill('03001112222');
  await disturb(page.request, id, 'POST Member/MakePayment', 'lose');
  await page.getByRole('button', { name: 'Pay Now' }).tap();
  await page.getByRole('button', { name: 'Yes' }).tap();
  // The answer to the payment is lost, so the number and the sum have to be confirmed from the
  // tickets that the member now has.
  await expect(page.getByText("You've bought 3 ticket(s) for Rs. 1350")).toBeVisible();
});

test('tickets are paid once, although the app was dropped before the answer', async ({ page }) => {
  const { id } = await openEvents(page);
  // Stops short of the confirmation, because the second purchase must be recognised before
  // anything is confirmed.
  const buy = async () => {
    await page.getByRole('button', { name: 'Buy Tickets' }).first().tap();
    await page.getByRole('button', { name: 'Next' }).tap();
    await page.getByRole('radio', { name: 'JazzCash' }).tap();
    await page.getByRole('textbox', { name: 'JazzCash ID/Number' }).fill('03001112222');
    await page.getByRole('button', { name: 'Send Payment Request' }).tap();
  };
  await buy();
  // This has to be in place before Yes sends the payment.
  await payInTheDark(page);
  await page.getByRole('button', { name: 'Yes' }).tap();
  const payments = () => sentBy(page.request, id, 'POST Member/MakePayment');
  // The payment must have arrived before the reload, or the reload could cut it off.
  await expect.poll(async () => (await payments()).length).toBe(1);

  await page.reload();
  await page.getByRole('button', { name: 'Events' }).tap();
  await buy();
  await expect(page.getByText('Your earlier request has arrived.')).toBeVisible();
  // The same purchase was made again, yet no second payment has gone out.
  expect(await payments()).toHaveLength(1);

  await page.getByRole('button', { name: 'Start again' }).tap();
  // Starting again leads back to the first step, where the number of tickets is chosen.
  await expect(page.getByRole('textbox', { name: 'Number Of Tickets' })).toBeVisible();
});
