/*
 * Tests the page of saved bank cards, where a removal must be confirmed before a card goes.
 */
import { expect } from '@playwright/test';

import { signIn, test } from './members.ts';

test('saved cards are removed one by one, until there are none', async ({ page }) => {
  await signIn(page);
  await page.goto('/manage-card');

  const cards = page.getByRole('listitem');
  await expect(cards).toHaveText([/VISA ending in 4242.*03\/2029.*Default/, /MASTERCARD/, /JCB.*12\/2030/]);
  // Looked up afresh at each use, so it means whichever card is last by then.
  const remove = cards.last().getByRole('button', { name: 'Remove' });

  // Answering No must leave all three cards, or the countdown from 2 would fail.
  await remove.tap();
  await page.getByRole('button', { name: 'No' }).tap();
  await expect(page.getByRole('dialog')).toBeHidden();

  for (const left of [2, 1, 0]) {
    await remove.tap();
    await page.getByRole('button', { name: 'Yes' }).tap();
    await expect(cards).toHaveCount(left);
  }
  await expect(page.getByText('You have not saved any card')).toBeVisible();
});
