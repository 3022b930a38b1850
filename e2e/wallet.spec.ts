/*
 * Takes one withdrawal from the form to its rejection, with the answer to the request lost on the
 * way. The test sets the cash and the decision on the test server, then uses lookAway so that the
 * page shows the new state.
 */
import { expect } from '@playwright/test';

import { disturb, failedRequests, lookAway, signIn, test } from './members.ts';

test.use({ expectedErrors: failedRequests });

test('cash is withdrawn once, also when the answer is lost, and the wallet tells how the request stands', async ({
  page,
}) => {
  const { id } = await signIn(page);
  await page.request.post('/stand-in/wallets', { data: { accountID: id, cash: 80 } });
  await page.goto('/ewallet');
  const withdraw = page.getByRole('button', { name: 'Withdraw' });
  await withdraw.tap();

  // 49.99 lies just below the limit of 50.
  await page.getByRole('textbox', { name: 'Enter the amount' }).fill('49.99');
  await page.getByRole('radio', { name: 'JazzCash' }).tap();
  await page.getByRole('textbox', { name: 'JazzCash account ID/Number' }).fill('0300 1112222');
  const send = page.getByRole('button', { name: 'Send Request' });
  await send.tap();
  await expect(page.getByText('You cannot withdraw amount less than Rs.50')).toBeVisible();

  await page.getByRole('textbox', { name: 'Enter the amount' }).fill('50.75');
  await disturb(page.request, id, 'POST Reward/InsertRedeemRequest', 'lose');
  await send.tap();
  await page.getByRole('button', { name: 'Yes' }).tap();
  await expect(page.getByText('You have requested to withdraw Rs. 50.75 which is waiting for approval')).toBeVisible();
  // 80 less 50.75 is 29.25, so the amount was taken exactly once although the answer was lost.
  await expect(page.getByText('Rs. 29.25')).toBeVisible();

  // With 80 there is enough cash for another withdrawal, so it is the waiting request that brings
  // up the notice below.
  await page.request.post('/stand-in/wallets', { data: { accountID: id, cash: 80 } });
  await lookAway(page);
  await expect(page.getByText('Rs. 80')).toBeVisible();
  await withdraw.tap();
  await expect(page.getByText('will be processed after 72 hours')).toBeVisible();

  await page.request.post('/stand-in/approvals', { data: { id: `withdrawal-${id}`, isApproved: false } });
  await lookAway(page);
  await expect(page.getByText('Your last withdrawal request of Rs. 50.75 has been rejected')).toBeVisible();
});
