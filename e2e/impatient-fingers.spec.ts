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
