import { expect } from '@playwright/test';

import { signIn, test } from './members.ts';

test('a second tap does nothing to what the first one has brought, a key does', async ({ page }) => {
  await signIn(page);
  await page.goto('/products-explorer');
  const filters = page.getByRole('button', { name: 'Filters' });
  const sheet = page.getByRole('dialog');
  const { x, y } = (await filters.boundingBox()) ?? { x: 0, y: 0 };
  await filters.tap();
  // Looks at each frame: there is little time.
  await page.waitForFunction(() => document.querySelector('ion-modal:not(.overlay-hidden)'));
  await page.touchscreen.tap(x + 10, y + 10);
  await expect(page.locator('.settling')).toHaveCount(0);
  await expect(sheet).toBeVisible();

  await page.touchscreen.tap(x + 10, y + 10);
  await expect(sheet).toBeHidden();
  await filters.focus();
  await page.keyboard.press('Enter');
  await expect(sheet).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
});

test('on a slow network, the second tap does nothing to the list that has come under the finger', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  const link = page.getByRole('link', { name: 'See All' }).first();
  await link.scrollIntoViewIfNeeded();
  const { x, y } = (await link.boundingBox()) ?? { x: 0, y: 0 };
  await page.route('**/api/**', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1300));
    await route.continue();
  });
  await link.tap();
  await page.locator('app-live-timeline').getByText('is live').first().waitFor();
  await page.touchscreen.tap(x + 10, y + 10);
  await expect(page.locator('.settling')).toHaveCount(0);
  await expect(page).toHaveURL(/live-timeline$/);
});
