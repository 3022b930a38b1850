/*
 * Drives the search screen of a signed-in member in a browser. Both tests come in through the
 * Search button of the main navigation, fill the one search box and check what the page then
 * lists. The first goes through channels, posts and stores; the second holds back one answer to
 * see which of two searches wins.
 */
import { expect, type Page } from '@playwright/test';

import { hold, scrollTo, signIn, test } from './members.ts';

async function openSearch(page: Page): Promise<void> {
  await signIn(page);
  await page.goto('/home_member');
  await page.getByRole('navigation', { name: 'Main screens' }).getByRole('button', { name: 'Search' }).tap();
  await expect(page.getByText('Try to Search Something')).toBeVisible();
}

test('a member finds channels and posts, and asks to join', async ({ page }) => {
  await openSearch(page);
  const field = page.getByRole('searchbox');
  await expect(field).toBeFocused();
  // The keys go to whatever has the focus, so this works only because the field is focused as the
  // screen opens.
  await page.keyboard.type('lahore');

  const news = page.locator('app-found-channel').filter({ hasText: 'City News Desk' });
  await news.getByRole('button', { name: 'Join Community' }).tap();
  await news.getByRole('button', { name: 'Pending Approval' }).tap();
  await expect(news.getByRole('button', { name: 'Join Community' })).toBeVisible();

  // Further pages come while the member scrolls.
  await scrollTo(page, page.getByRole('heading', { name: 'Bridge reopens after eleven months' }));

  await page.getByRole('button', { name: 'Stores', exact: true }).tap();
  await expect(page.getByRole('button', { name: 'Follow' })).toHaveCount(2);
  await field.fill('no such thing');
  await expect(page.getByText("There are no results matching your search 'no such thing'")).toBeVisible();
});

test('an answer that comes late does not replace a newer one', async ({ page }) => {
  await openSearch(page);
  const letGo = await hold(page, '**/SearchContentsPublic_App/lahore/**');
  // The wait begins before the field is filled, since a request sent earlier would be missed.
  const late = page.waitForRequest(/SearchContentsPublic_App\/lahore/);
  await page.getByRole('searchbox').fill('lahore');
  const answered = (await late).response();
  await page.getByRole('searchbox').fill('pixel');

  await expect(page.getByText('Pixel Players')).toBeVisible();
  letGo();
  // Only once the held answer for 'lahore' has arrived does a count of zero mean something.
  // Without this line the check could pass before the late answer had its chance to replace
  // 'pixel'.
  await answered;
  await expect(page.locator('app-search-hit')).toHaveCount(0);
});
