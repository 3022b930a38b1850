import { expect } from '@playwright/test';

import { signIn, test } from './members.ts';

test('the back button closes one thing after the other, and keeps what lies below', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member?phone=android&panel=off');
  const pressBack = () => page.evaluate(() => window.phone.pressBack());
  await page.getByRole('button', { name: 'Events' }).tap();
  await page.getByRole('button', { name: 'Buy Tickets' }).first().tap();
  await page.getByRole('textbox', { name: 'Number Of Tickets' }).fill('3');
  await page.getByRole('button', { name: 'Next' }).tap();
  await page.getByRole('radio', { name: 'Easypaisa' }).tap();
  await page.getByRole('button', { name: 'Next' }).tap();
  const account = page.getByRole('textbox', { name: 'Easypaisa Number' });
  await account.fill('03001112222');
  await page.getByRole('button', { name: 'Pay Now' }).tap();
  const question = page.getByText('Are you sure the given information is correct?');
  await expect(question).toBeVisible();

  await pressBack();
  await expect(question).toBeHidden();
  await expect(account).toHaveValue('03001112222');
  await expect(page.getByRole('button', { name: 'Pay Now' })).toBeEnabled();

  await pressBack();
  await expect(account).toBeHidden();
  await expect(page).toHaveURL('/home_member');
  expect(await page.evaluate(() => window.phone.calls.filter(({ name }) => name === 'exitApp'))).toEqual([]);
});
