/*
 * Checks the advert that a member on a phone meets when the app starts. It can be skipped, also
 * when its film fails to load, and after the first time the app goes straight on to the home
 * screen. The region given to the member selects which of the two cases a test gets.
 */
import { expect } from '@playwright/test';

import { openOnPhone, signIn, test } from './members.ts';

const PAKISTAN = 167;
const UNITED_STATES = 233;

test('an advert shows once in a run, and leads home', async ({ page }) => {
  await signIn(page, { memberInfo: { regionID: PAKISTAN } });
  await openOnPhone(page, '/');
  await expect(page).toHaveURL('/ad_video');
  await expect(page.getByLabel('Advert')).toBeVisible();
  await page.getByRole('button', { name: 'Skip this' }).click();
  await expect(page).toHaveURL('/home_member');

  // The wait begins before the push is tapped, because the app only passes through /ad_video on
  // its way home and a later check could miss it.
  const secondVisit = page.waitForURL('/ad_video');
  await page.evaluate(() => window.phone.tapPush({ action_url: '/ad_video' }));
  await secondVisit;
  await expect(page).toHaveURL('/home_member');
  await expect(page.getByText('Lumavo Live')).toBeVisible();
});

test.describe('without its film', () => {
  test.use({ expectedErrors: /Failed to load resource/ });

  test('an advert can be skipped', async ({ page }) => {
    await signIn(page, { memberInfo: { regionID: UNITED_STATES } });
    await openOnPhone(page, '/');
    await expect(page.getByLabel('Loading')).toBeVisible();
    await page.getByRole('button', { name: 'Skip this' }).click();
    await expect(page).toHaveURL('/home_member');
  });
});
