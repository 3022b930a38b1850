/*
 * Checks that a tap meant for what was on the screen before does not act on what has just taken
 * its place. Two marks in the page show when taps are ignored: .settling while a screen or sheet
 * is arriving, and .just-come on controls that have newly appeared. The tests tap during these
 * times and wait for the marks to go. They also make sure that keys, later taps and quick taps on
 * different buttons still work.
 */
import { expect } from '@playwright/test';

import { hold, signIn, test } from './members.ts';

test('a second tap does nothing to what the first one has brought, a key does', async ({ page }) => {
  await signIn(page);
  await page.goto('/products-explorer');
  const filters = page.getByRole('button', { name: 'Filters' });
  const sheet = page.getByRole('dialog');
  // Measured before the first tap, so that the later ones hit the same spot whatever lies there by
  // then.
  const { x, y } = (await filters.boundingBox()) ?? { x: 0, y: 0 };
  await filters.tap();
  // Looks at each frame: there is little time.
  await page.waitForFunction(() => document.querySelector('ion-modal:not(.overlay-hidden)'));
  await page.touchscreen.tap(x + 10, y + 10);
  // Once the mark is gone the early tap has had its chance, and the sheet must still be open.
  await expect(page.locator('.settling')).toHaveCount(0);
  await expect(sheet).toBeVisible();

  // The same tap now closes the sheet. This proves that the spot matters, and that the earlier tap
  // was ignored rather than harmless.
  await page.touchscreen.tap(x + 10, y + 10);
  await expect(sheet).toBeHidden();
  await filters.focus();
  // A key press is deliberate, so Enter and Escape work without waiting for the sheet to settle.
  await page.keyboard.press('Enter');
  await expect(sheet).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
});

test('on a slow network, the second tap does nothing to the list that has come under the finger', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  const link = page.getByRole('link', { name: 'See All' }).first();
  await expect(link).toBeVisible();
  // Holds back the answers from here on, after the home screen has loaded. The list can then only
  // come when answer is called.
  const answer = await hold(page, '**/api/**');
  // The second tap comes in the same frame as the new control. It is sent from the page, since a busy machine would be too late.
  const secondTap = page.evaluate(async () => {
    // Catches the place of the first tap. The listener has to be there before link.tap, so the
    // promise is started above and awaited only at the end.
    const { clientX, clientY } = await new Promise<MouseEvent>((resolve) =>
      document.addEventListener('click', resolve, { capture: true, once: true }),
    );
    const findControl = () => document.elementFromPoint(clientX, clientY)?.closest('app-live-timeline :is(a, button)');
    // Looks once per frame until a link or button of the new list lies at that place.
    while (!findControl()) await new Promise(requestAnimationFrame);
    // detail 1 marks a click by pointer; clicks made by a key have 0.
    const tap = { clientX, clientY, bubbles: true, cancelable: true, detail: 1 };
    findControl()?.dispatchEvent(new PointerEvent('pointerdown', tap));
    findControl()?.dispatchEvent(new MouseEvent('click', tap));
  });
  await link.tap();
  await expect(page).toHaveURL(/live-timeline$/);
  // The time after the change of screen is over before the list arrives. Only the protection of
  // newly come controls can stop the tap now.
  await expect(page.locator('.settling')).toHaveCount(0);
  answer();
  await secondTap;
  await expect(page.locator('.just-come')).toHaveCount(0);
  // The address is unchanged, so the tap has opened nothing from the list.
  await expect(page).toHaveURL(/live-timeline$/);
});

test('who follows one store after the other loses no tap', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  await page.getByRole('navigation', { name: 'Main screens' }).getByRole('button', { name: 'Search' }).tap();
  await page.getByRole('button', { name: 'Stores', exact: true }).tap();
  await page.getByRole('searchbox').fill('a');
  const follow = page.getByRole('button', { name: 'Follow', exact: true });
  await expect(follow).toHaveCount(6);
  await expect(page.locator('.settling')).toHaveCount(0);
  // All places are taken beforehand. A followed store no longer matches the locator, so nth(1)
  // would mean another store after the first tap.
  const places = await Promise.all([0, 1, 2].map((at) => follow.nth(at).boundingBox()));
  for (const place of places) await page.touchscreen.tap((place?.x ?? 0) + 20, (place?.y ?? 0) + 20);
  // Six less three: each of the quick taps was counted.
  await expect(follow).toHaveCount(3);

  // A busy phone may handle a tap only after the time in which taps are ignored. What counts is when the tap was made.
  const coming = page.waitForFunction(() => document.querySelector('.just-come') && new PointerEvent('pointerdown'));
  await follow.first().tap();
  // A handle to the event that was made while .just-come was there. An event keeps the timeStamp
  // of its making, however late it is dispatched.
  const lateTap = await coming;
  await expect(page.locator('.just-come')).toHaveCount(0);
  await lateTap.evaluate((event) => event && document.dispatchEvent(event));
  await expect(page.locator('.just-come')).toHaveCount(0);
});
