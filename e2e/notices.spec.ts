/*
 * Covers what reaches a member from outside the current screen: messages, links, a lost network
 * and a differing app version. The tests begin on the feed with a clock that they can put forward,
 * so that seconds pass without waiting. They play the part of the phone through window.phone,
 * which also records the calls that the app makes to it.
 */
import { expect, type Page } from '@playwright/test';

import { openOnPhone, signIn, test } from './members.ts';

/** Opens a screen without any requests of its own for a new member. The test can put the clock forward. */
async function openFeed(page: Page, stored: Record<string, unknown> = {}): Promise<void> {
  await signIn(page);
  // The clock is installed before the screen opens, so that the timers of the app run on it from
  // the start.
  await page.clock.install();
  // The script runs before those of the page, so the app already finds the items when it starts.
  await page.addInitScript(
    (items) => items.forEach(([key, value]) => localStorage.setItem(key, JSON.stringify(value))),
    Object.entries(stored),
  );
  await openOnPhone(page, '/feed');
}

const callsOf = (page: Page, name: string) =>
  page.evaluate((wanted) => window.phone.calls.filter((call) => call.name === wanted), name);

test('a message shows over any screen, and opens its own at a tap', async ({ page }) => {
  await openFeed(page);
  const sale = page.getByRole('button', { name: 'Sneaker Saturday' });
  const release = page.getByRole('button', { name: 'News for you' });

  await page.evaluate(() => {
    window.phone.receivePush({ title: 'Sneaker Saturday', message: 'Starts now', action_url: '/notifications' });
    window.phone.receivePush({ title: 'News for you', message: 'Have a look', action_url: '/update_notifier' });
  });
  // Both messages have arrived by now. Tapping the newer one must remove that one only, which is
  // why the older is looked for after the way back.
  await release.tap();
  await expect(page).toHaveURL('/update_notifier');
  await expect(release).toBeHidden();

  await page.evaluate(() => window.phone.pressBack());
  await expect(page).toHaveURL('/feed');
  await expect(sale).toBeVisible();
  // Nobody has tapped this message, so it has to go by itself within the six seconds.
  await page.clock.runFor(6000);
  await expect(sale).toBeHidden();
});

test('links and tapped messages open their screens', async ({ page }) => {
  await openFeed(page);

  await page.evaluate(() => window.phone.followLink('https://lumavo.example/signup?ref=amina1'));
  await expect(page.getByText('You are already logged in.')).toBeVisible();
  await page.evaluate(() => window.phone.followLink('https://lumavo.example/event?e=12'));
  // The e=12 of the link has become the _postId of the screen.
  await expect(page).toHaveURL(/_postId=12/);

  // These screens sign the member out. No message may do that.
  for (const action_url of ['/login', '/qr-code-main']) {
    await page.evaluate((path) => window.phone.tapPush({ action_url: path }), action_url);
    // Gives the app a second of its own time to act on the message, before the next one comes or
    // the address is checked.
    await page.clock.runFor(1000);
  }
  await expect(page).toHaveURL('/qr-code-main');

  await page.evaluate(() => window.phone.tapPush({ action_url: '/update_notifier' }));
  await page.clock.runFor(1000);
  await expect(page).toHaveURL('/update_notifier');

  await page.evaluate(() => window.phone.tapPush({ action_url: '/lumavopatner' }));
  // This path is opened outside the app. The call is recorded, and the app stays on its screen.
  await expect.poll(() => callsOf(page, 'openOutside')).toHaveLength(1);
  await expect(page).toHaveURL('/update_notifier');
});

test('a member hears of a lost network, and what was kept for later is sent when it is back', async ({ page }) => {
  const ending = (sessionId: string) => ({ type: 'live-session', sessionId, isPost: false });
  const other = { type: 'other', sessionId: 's1' };
  const kept = () => page.evaluate(() => JSON.parse(localStorage.getItem('pendingApiRequests') ?? '') as unknown);

  // One of the two sessions can't be ended at the first try.
  await page.route('**/EndLiveSession/**', (route) => route.fulfill({ json: { status: 'success' } }));
  // Playwright asks the route added last first. This one answers for s2 a single time, and after
  // that the general route above takes over with success.
  await page.route('**/EndLiveSession/s2/**', (route) => route.fulfill({ json: { status: 'error' } }), { times: 1 });
  await openFeed(page, { pendingApiRequests: [ending('s1'), other, ending('s2')] });
  // Of s1, other and s2, only s1 was ended and removed. The entry of another type is left alone.
  await expect.poll(kept).toEqual([other, ending('s2')]);

  await page.evaluate(() => window.phone.loseNetwork());
  await expect(page.getByText('No internet connection.')).toBeVisible();
  await page.evaluate(() => window.phone.findNetwork());
  await expect(page.getByText("You're back online.")).toBeVisible();
  await page.clock.runFor(3000);
  await expect(page.getByText("You're back online.")).toBeHidden();
  // The return of the network starts the second try. The error for s2 is used up, so s2 is ended
  // as well and only the other entry remains.
  await expect.poll(kept).toEqual([other]);
});

test('a member with another version than the published one is led to the store', async ({ page }) => {
  await openFeed(page);
  // The code is set before the screen is opened again, so that the app starts with it.
  await page.evaluate(() => window.phone.setVersionCode('1'));
  await openOnPhone(page, '/feed');
  await page.clock.runFor(5000);

  await page.getByRole('button', { name: 'Update Now' }).tap();
  expect(await callsOf(page, 'openStorePage')).toEqual([{ name: 'openStorePage', arguments: ['io.lumavo.pk'] }]);
  // The dialog is still open after the store page was called, and only skipping closes it.
  await page.getByRole('button', { name: 'Skip update' }).tap();
  await expect(page.getByRole('dialog')).toBeHidden();
});
