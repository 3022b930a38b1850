/*
 * Checks the cards of the timeline: that a like and a favorite are kept, and that the menu of a
 * post closes when another screen opens. The first test works on one post found by its title, and
 * the second on the first post that is there, with the calls of a phone to move between screens.
 */
import { expect } from '@playwright/test';

import { disturb, openOnPhone, signIn, test } from './members.ts';

test('a post keeps what the member does with it', async ({ page, request }) => {
  const { id: accountID } = await signIn(page);
  await page.goto('/home_member');
  const post = page.getByRole('article').filter({ hasText: 'One-pot biryani in 30 minutes' });
  const like = post.getByRole('button', { name: 'Like' });
  // The option is looked for on the whole page and not within the post, so only one menu may be
  // open at a time.
  const choose = async (option: string) => {
    await post.getByRole('button', { name: 'Options' }).click();
    await page.getByText(option).click();
  };

  await like.click();
  await expect(like).toHaveAttribute('aria-pressed', 'true');
  await choose('Add to favorite');
  await expect(page.getByText('Video has been added to favorite')).toBeVisible();

  // A reload clears the memory of the page, so the like and the favorite seen afterwards must have
  // been stored.
  await page.reload();
  await expect(like).toHaveAttribute('aria-pressed', 'true');
  await disturb(request, accountID, 'POST Member/RemoveFavoriteContent', 'refuse');
  await choose('Remove from favorite');
  await expect(page.getByText('Could not remove content from favorite')).toBeVisible();
  // The refused request has changed nothing, so the menu offers the same option again, and this
  // time it succeeds.
  await choose('Remove from favorite');
  await expect(page.getByText('Video has been removed from favorite')).toBeVisible();
});

test('the menu of a post does not stay over the next screen', async ({ page }) => {
  await signIn(page);
  await openOnPhone(page, '/home_member');
  const options = page.getByRole('article').getByRole('button', { name: 'Options' }).first();
  await options.click();
  await expect(page.getByText('Report Abuse')).toBeVisible();
  await page.evaluate(() => window.phone.followLink('https://lumavo.example/event?e=12'));
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();
  await expect(page.getByText('Mute', { exact: true })).toBeHidden();
  await page.evaluate(() => window.phone.pressBack());
  await options.click();
  await expect(page.getByText('Report Abuse')).toBeVisible();
});
