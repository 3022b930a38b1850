/*
 * Mutes a whole channel from the card of one live session, and checks that the session leaves the
 * list and stays away after a reload.
 */
import { expect } from '@playwright/test';

import { host, signIn, test } from './members.ts';

test('a channel that a member mutes goes from the list at once, and does not come back', async ({ page }) => {
  await signIn(page);
  // The session is started here, so the list has one to mute, and its title finds the card again.
  await host(page.request, 'start', { channel: 'music', title: 'Songs for nobody' });
  await page.goto('/live-timeline');
  const session = page.getByRole('heading', { name: 'Songs for nobody' });
  await expect(session).toBeVisible();

  const card = page.locator('app-live-session-timeline-card').filter({ has: session });
  await card.getByRole('button', { name: 'Options' }).tap();
  await page.getByRole('button', { name: 'Mute', exact: true }).tap();
  await page.getByRole('button', { name: 'Mute all from Sur & Saaz' }).tap();
  await page.getByRole('button', { name: 'I see it too often' }).tap();
  await expect(page.getByText("You won't see this post again")).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).tap();
  await expect(session).toBeHidden();

  await page.reload();
  // Another card has to be there first, since a missing session proves nothing while the list is
  // still loading.
  await expect(page.locator('app-live-session-timeline-card').first()).toBeVisible();
  await expect(session).toBeHidden();
});
