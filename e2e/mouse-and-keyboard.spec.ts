/*
 * Uses the app with a mouse and a keyboard in place of touch. The tests compare bounding boxes,
 * because Playwright also counts an element as visible when a bar covers it. Real key presses and
 * mouse moves are sent, so the browser selects, focuses and scrolls as it would for a member.
 */
import { expect, type Locator } from '@playwright/test';

import { fillCart, signIn, test } from './members.ts';

// Playwright refuses tap() without touch, so the tests here have to click or press keys.
test.use({ hasTouch: false });

test('who selects text with a mouse moves neither the sheet nor the list', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  await page
    .getByRole('button', { name: /comments?/i })
    .first()
    .click();
  const field = page.getByRole('textbox', { name: 'Add a comment' });
  await field.fill('What I have written');
  const heading = page.getByRole('heading', { name: /^Comments/ });
  // Waits until the heading has stopped moving and can be tapped.
  await heading.click({ trial: true });
  const { x, y } = (await heading.boundingBox()) ?? { x: 0, y: 0 };
  // The drag starts just inside the heading and goes 58 pixels right and 140 down. The ten steps
  // give the page a series of moves, as a real drag does.
  await page.mouse.move(x + 2, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 60, y + 150, { steps: 10 });
  await page.mouse.up();
  // The drag begins 2 pixels in, so the first letter may be left out of the selection.
  expect(await page.evaluate(() => String(getSelection()))).toContain('omments');
  await expect(field).toHaveValue('What I have written');
  expect((await heading.boundingBox())?.y).toBe(y);
});

test('what has the focus is never behind the foot of the page', async ({ page }) => {
  const member = await signIn(page);
  await fillCart(page.request, member, [300_007, 300_010, 300_008]);
  // At this height, the foot would cover the second store.
  await page.setViewportSize({ width: 412, height: 560 });
  await page.goto('/member-cart?mycart=1');
  const foot = page.getByRole('button', { name: 'Proceed to Checkout' });
  await expect(foot).toBeVisible();
  for (const name of ['City Backpack', 'Pocket Speaker', 'Leather Handbag']) {
    const remove = page.getByRole('button', { name: `Remove ${name}` });
    // Only Tab moves the focus here, so that the scrolling under test is the one that follows the
    // keyboard.
    while (!(await remove.evaluate((button) => button === document.activeElement))) await page.keyboard.press('Tab');
    const [bottom, top] = await Promise.all([remove, foot].map((part) => part.boundingBox()));
    // The lower edge of the button is its top plus its height. With a top of 400 and a height of
    // 40, the foot may begin at 440 but not above.
    expect((bottom?.y ?? 0) + (bottom?.height ?? 0)).toBeLessThanOrEqual(top?.y ?? 0);
  }
});

test('who goes back through a feed by the keyboard sees what has the focus, and reaches the tabs', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  await expect(page.getByRole('article').first()).toBeVisible();
  const tabs = page.getByRole('navigation', { name: 'Main screens' });
  const chips = page.getByRole('group').filter({ has: page.getByRole('button', { name: 'Announcements' }) });
  const top = async (part: Locator) => (await part.boundingBox())?.y ?? 0;
  // The tabs move up, until they are hidden behind the bar.
  const goOn = async () => {
    await page.keyboard.press('Tab');
    expect(await top(tabs)).toBeLessThanOrEqual(0);
  };
  // Each failed try presses Tab once more, so the repeating itself moves the focus on until the
  // tabs are gone.
  await expect(goOn).toPass({ intervals: [0] });
  for (let count = 0; count < 10; count++) await page.keyboard.press('Tab');
  for (let count = 0; count < 10; count++) {
    await page.keyboard.press('Shift+Tab');
    // A shadow host matches :focus together with the element inside it, and the last match is the
    // inner one.
    expect(await top(page.locator(':focus').last())).toBeGreaterThan(await top(chips));
  }

  // The wheel acts on what is under the pointer, so the pointer has to be over the feed first.
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 900);
  await expect.poll(() => top(tabs)).toBeLessThanOrEqual(0);
  await tabs.getByRole('button', { name: 'Communities' }).focus();
  // The focus alone must bring the tabs back, before Enter is pressed on one of them.
  await expect.poll(() => top(tabs)).toBeGreaterThan(0);
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/community_new_timeline');
});
