import { expect } from '@playwright/test';

import { signIn, test } from './members.ts';

test('an organisation sets its religion', async ({ page }) => {
  await signIn(page, { organizationID: 501, organizationInfo: { id: 501, catergoryPreferences: [] } });
  await page.goto('/religions');
  await page.getByRole('button', { name: 'Christianity' }).click();
  await page.getByRole('button', { name: 'Orthodox' }).click();
  await expect(page.getByRole('heading', { name: 'Religion Updated Successfully.' })).toBeVisible();

  const stored = await page.evaluate(() => JSON.parse(localStorage['currentUser'] as string) as object);
  expect(stored).toMatchObject({ organizationInfo: { id: 501, religionID: 2, religionSectID: 22 } });
  await page.getByRole('button', { name: 'Go to Home' }).click();
  await expect(page).not.toHaveURL(/religions/);
});

test('a member without an organisation is led home', async ({ page }) => {
  await signIn(page);
  await page.goto('/religions');
  await expect(page).not.toHaveURL(/religions/);
});
