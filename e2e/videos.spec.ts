/*
 * Buys a paid video and watches how it plays. Before the purchase there is only a notice and no
 * visible player; the payment then runs through its dialogs step by step until the video opens.
 * After that the position slider serves both to read the time and to try a jump.
 */
import { expect } from '@playwright/test';

import { signIn, test } from './members.ts';

test('a paid video is bought, plays from its beginning and lets nobody skip ahead', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  await page.getByRole('button', { name: 'Videos' }).tap();
  await page.getByRole('button', { name: 'Play Ten overs that changed the final' }).tap();
  await expect(page.getByText('This is a paid video. Please buy to watch full video')).toBeVisible();
  await expect(page.locator('video')).toBeHidden();

  await page.getByRole('button', { name: 'Buy Video' }).tap();
  await page.getByRole('radio', { name: 'Easypaisa' }).tap();
  await page.getByRole('button', { name: 'Next' }).tap();
  await page.getByRole('textbox', { name: 'Easypaisa Number' }).fill('03001112222');
  await page.getByRole('button', { name: 'Pay Now' }).tap();
  await page.getByRole('button', { name: 'Yes' }).tap();
  await page.getByRole('button', { name: 'Continue To Video' }).tap();

  const position = page.getByRole('slider', { name: 'Position' });
  const seconds = async () => Number(await position.inputValue());
  // Playback has to be under way before the jump is tried.
  await expect.poll(seconds).toBeGreaterThan(0.5);
  await position.press('End');
  // End would take a slider to its maximum. A position still below 10 shows that the jump was not
  // accepted.
  await expect.poll(seconds).toBeLessThan(10);
  await expect(page.getByRole('button', { name: 'Pause' })).toBeVisible();
});
