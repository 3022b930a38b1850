/*
 * Tests what a step back does in the app on a phone, by button, by swipe or through the browser's
 * history. Each test signs in, opens the app with openOnPhone and then uses window.phone to press
 * back, to open an address as a tapped notification would, or to look at the calls the app made.
 * The checks are of two kinds: a step closes only the topmost thing, and the page below comes back
 * as it was left.
 */
import { expect } from '@playwright/test';

import { host, openOnPhone, signIn, startShow, swipe, test } from './members.ts';

test('the back button closes one thing after the other, and keeps what lies below', async ({ page }) => {
  await signIn(page);
  await openOnPhone(page, '/home_member');
  const pressBack = () => page.evaluate(() => window.phone.pressBack());
  await page.getByRole('button', { name: 'Events' }).tap();
  await page.getByRole('button', { name: 'Buy Tickets' }).first().tap();
  await page.getByRole('textbox', { name: 'Number Of Tickets' }).fill('3');
  await page.getByRole('button', { name: 'Next' }).tap();
  await page.getByRole('radio', { name: 'Easypaisa' }).tap();
  await page.getByRole('button', { name: 'Next' }).tap();
  const account = page.getByRole('textbox', { name: 'Easypaisa Number' });
  await account.fill('03001112222');
  await page.getByRole('button', { name: 'Pay Now' }).tap();
  const question = page.getByText('Are you sure the given information is correct?');
  await expect(question).toBeVisible();

  // The first step takes away the question alone. The number typed below it must survive, and the
  // payment must be possible again.
  await pressBack();
  await expect(question).toBeHidden();
  await expect(account).toHaveValue('03001112222');
  await expect(page.getByRole('button', { name: 'Pay Now' })).toBeEnabled();

  // The second step closes the payment, though the address has been /home_member all along.
  await pressBack();
  await expect(account).toBeHidden();
  await expect(page).toHaveURL('/home_member');
  // Neither step may have reached the app's way out: exitApp must not be among the recorded calls.
  expect(await page.evaluate(() => window.phone.calls.filter(({ name }) => name === 'exitApp'))).toEqual([]);
});

test('the back button passes over what can’t be closed, and closes what a page shows over itself', async ({
  page,
  request,
}) => {
  const { room, memberInfo } = await startShow(request);
  await signIn(page, { memberInfo });
  await openOnPhone(page, '/feed');
  const pressBack = () => page.evaluate(() => window.phone.pressBack());
  await page.evaluate(() => window.phone.tapPush({ action_url: '/live-quiz-contest' }));
  // Waits for the show to be on the screen before the host announces the result.
  await expect(page.getByText(/^Comments \(/)).toBeVisible();

  await host(request, 'announce', { room, winner: 'other' });
  const result = page.getByRole('dialog', { name: 'Result' });
  await expect(result).toBeVisible();
  // The result lies over the show, so this step closes it and the address must not change.
  await pressBack();
  await expect(result).toBeHidden();
  await expect(page).toHaveURL('/live-quiz-contest');

  // A notice about an update that the member must install stays over all screens.
  const update = { message: 'This version ends.', image: '', isSkipable: false };
  // The answer has to be in place before the reload, so that the freshly loaded app gets it.
  await page.route('**/GetUpdateAppDetail', (route) => route.fulfill({ json: { status: 'success', data: update } }));
  await page.evaluate(() => window.phone.setVersionCode('1'));
  await page.reload();
  await expect(page.getByRole('button', { name: 'Update Now' })).toBeVisible();
  // The notice can't be closed, so the step goes to the page beneath: the show gives way to the
  // feed, and the notice is still there.
  await pressBack();
  await expect(page).toHaveURL(/feed/);
  await expect(page.getByRole('button', { name: 'Update Now' })).toBeVisible();
});

test('a film in full screen ends with its page', async ({ page }) => {
  await signIn(page);
  await openOnPhone(page, '/home_member');
  await page.getByRole('button', { name: 'Play One-pot biryani in 30 minutes' }).tap();
  await page.getByRole('button', { name: 'Full screen' }).tap();
  // Full screen begins a moment after the tap, so the state is polled. The element is turned into
  // a boolean because only plain values come back from the page.
  await expect.poll(() => page.evaluate(() => !!document.fullscreenElement)).toBe(true);
  // Leaves the page while the film still fills the screen.
  await page.evaluate(() => window.phone.tapPush({ action_url: '/notifications' }));
  // Playwright taps a button only when nothing covers it, so this step fails if the film is still
  // in the way.
  await page.getByRole('button', { name: 'Mark as Read' }).first().tap();
});

test('a swipe back that is given up changes nothing, and one that is not leads back', async ({ page, request }) => {
  // The session comes from the host, and its ids make up the address that is opened below.
  const { id, session_id: room, community_id } = await host(request, 'start', { channel: 'music', title: 'Swiped' });
  await signIn(page);
  await openOnPhone(page, '/home_member', 'ios');
  const address = `/live-community?liveSessionID=${room}&community_name=Sur&community_id=${community_id}&id=${id}`;
  await page.evaluate((action_url) => window.phone.tapPush({ action_url }), address);
  const chat = page.getByRole('log');
  // Sends a chat message as the host and waits for it in the log. This shows that the page is not
  // only visible but still receives the show.
  const hear = async (message: string) => {
    await host(request, 'say', { room, event: 'chat', data: { message } });
    await expect(chat.getByText(message)).toBeVisible();
  };
  await hear('Welcome!');
  // This swipe ends too early to count. The next message must arrive as if nothing had happened.
  await swipe(page, 5, 150, 40);
  await hear('Still with us?');

  // The page that was swiped away must not flash up again before the step back.
  const flashesUp = page.evaluate(
    () =>
      new Promise((tell) =>
        addEventListener('popstate', () => tell(document.querySelector('[role=log]')?.checkVisibility())),
      ),
  );
  // The promise above is not awaited yet, because its listener has to be waiting when this swipe
  // causes the popstate event.
  await swipe(page, 5, 350);
  // At that moment the log must still be in the page but hidden. If it were already gone, the
  // result would be undefined and the check would fail.
  expect(await flashesUp).toBe(false);
  await expect(page).toHaveURL('/home_member');
  await expect(chat).toBeHidden();
});

test('each step back finds its page as it was left, whatever was opened again since', async ({ page }) => {
  await signIn(page);
  await openOnPhone(page, '/home_member', 'ios');
  const back = () => page.evaluate(() => window.phone.pressBack());
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).tap();
  const title = (name: string) => page.getByRole('heading', { name, exact: true });
  // Videos is chosen on the home page and adds no address of its own. Marketplace is opened twice,
  // with Communities in between, and each visit must count as a separate step.
  await tap('Videos');
  await tap('Marketplace');
  await tap('Communities');
  await tap('Marketplace');
  await expect(page).toHaveURL('/marketplace');
  for (const path of ['/community_new_timeline', '/marketplace', '/home_member']) {
    await back();
    await expect(page).toHaveURL(path);
  }
  // The choice made before leaving the home page has outlived all the visits since.
  await expect(page.getByRole('button', { name: 'Videos' })).toHaveAttribute('aria-pressed', 'true');

  const leadTo = (action_url: string) => page.evaluate((url) => window.phone.tapPush({ action_url: url }), action_url);
  const firstName = page.getByRole('textbox', { name: 'First Name' });
  await leadTo('/my_orders');
  // Each page must have appeared before the next is opened, or the steps might not be in the
  // expected order.
  await expect(title('My Orders')).toBeVisible();
  await leadTo('/member_profile');
  // This text is never saved, so it can only come back if the page itself was kept.
  await firstName.fill('Mariam');
  // Opens the orders a second time. The steps are now home, orders, profile, orders, and the way
  // back has to pass through all of them.
  await leadTo('/my_orders');
  await expect(title('My Orders')).toBeVisible();
  await swipe(page, 5, 350);
  await expect(page).toHaveURL('/member_profile');
  await expect(firstName).toHaveValue('Mariam');
  await back();
  await expect(title('My Orders')).toBeVisible();
  await back();
  await expect(page).toHaveURL('/home_member');
});

test('two steps back at once lead from one channel to the other, as that was left', async ({ page }) => {
  await signIn(page);
  await openOnPhone(page, '/channel_home?channelID=MjAwMTM', 'ios');
  const leadTo = (action_url: string) => page.evaluate((url) => window.phone.tapPush({ action_url: url }), action_url);
  await page.getByRole('button', { name: 'VIDEOS' }).tap();
  await leadTo('/notifications');
  await expect(page).toHaveURL('/notifications');
  await leadTo('/channel_home?channelID=MjAwMTI');
  // The second channel must be in the history before the jump, or two steps back would lead
  // elsewhere.
  await expect(page).toHaveURL(/MjAwMTI/);
  // Skips the notifications, so one channel follows directly on the other at the same path. The
  // pressed button shows that the first channel's state returned with it.
  await page.evaluate(() => history.go(-2));
  await expect(page).toHaveURL(/MjAwMTM/);
  await expect(page.getByRole('button', { name: 'VIDEOS', pressed: true })).toBeVisible();
});

test('a step back finds the recording that was left there, and not the one that was opened last', async ({ page }) => {
  await signIn(page);
  await openOnPhone(page, '/home_member');
  // Finds a recording through the search and opens it. The search leaves no step behind, since one
  // step back from the second recording must lead straight to the marketplace.
  const watch = async (title: string) => {
    await page.getByRole('navigation', { name: 'Main screens' }).getByRole('button', { name: 'Search' }).tap();
    await page.getByRole('searchbox').fill(title);
    await page.getByRole('button', { name: `Open ${title}`, exact: true }).tap();
    await expect(page).toHaveURL(/recordedlivesession/);
  };
  await watch('Last pairs');
  await page.evaluate(() => window.phone.tapPush({ action_url: '/marketplace' }));
  await watch('One chair, ten rooms');
  for (const address of [/marketplace$/, /recordedlivesession/]) {
    await page.evaluate(() => window.phone.pressBack());
    await expect(page).toHaveURL(address);
  }
  // Both recordings match the same address pattern, so only the title tells which one came back.
  await expect(page.getByText('Last pairs')).toBeVisible();
});
