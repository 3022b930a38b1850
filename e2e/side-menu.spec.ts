/*
 * Checks the side menu and what can be started from it: moving to another screen, logging out and
 * closing the account. Each test starts at the root address with a member signed in. The account
 * test uses the page for what the member sees and asks the back end through credentials whether
 * the account still lets its owner in.
 */
import { expect, type Page } from '@playwright/test';

import { credentials, disturb, hold, signIn, test } from './members.ts';

async function openApp(page: Page) {
  const member = await signIn(page);
  await page.goto('/');
  return member;
}

test('the side menu closes without a trace, and leads on', async ({ page }) => {
  await openApp(page);
  const menuButton = page.getByRole('button', { name: 'Menu', exact: true });
  const menu = page.getByRole('navigation', { name: 'Menu' });

  await menuButton.tap();
  await expect(menu.getByText('Amina Khan')).toBeVisible();
  await menu.getByRole('button', { name: 'Close menu' }).tap();
  await expect(menu).toBeHidden();
  // Closing gives the focus back to the button that opened the menu, so a member who works with a
  // keyboard or screen reader does not lose the place.
  await expect(menuButton).toBeFocused();

  await menuButton.tap();
  await expect(menu).toBeVisible();
  // Playwright taps the centre of an element unless it gets a position, which is measured from the
  // top left corner of the element: here 400 to the right and 450 down.
  await page.locator('.beside').tap({ position: { x: 400, y: 450 } });
  await expect(menu).toBeHidden();

  await menuButton.tap();
  await menu.getByRole('button', { name: 'Bank Cards' }).tap();
  await expect(menu).toBeHidden();
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();

  // A question is closed when its screen is left.
  await page.getByRole('button', { name: 'Remove' }).first().tap();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('who logs out in one tab is signed out in the others', async ({ page, context }) => {
  await openApp(page);
  // Pages of one context share their localStorage, so the second tab belongs to the same session.
  const other = await context.newPage();
  await other.goto('/manage-card');
  // The three entries show that the second tab had loaded as signed in before the log-out, so its
  // move to the login screen can only follow from what happens in the first tab.
  await expect(other.getByRole('listitem')).toHaveCount(3);

  await page.getByRole('button', { name: 'Menu', exact: true }).tap();
  await page.getByRole('button', { name: 'Log Out' }).tap();
  await expect(page).toHaveURL('/login');
  await expect(other.getByText('You have been signed out.')).toBeVisible();
  await expect(other).toHaveURL('/login');
});

test('an account is closed with its password only', async ({ page, request }) => {
  const member = await openApp(page);
  await page.getByRole('button', { name: 'Menu', exact: true }).tap();
  await page.getByRole('button', { name: 'Deactivate Account' }).tap();
  await page.getByRole('radio', { name: 'Delete' }).tap();
  await page.getByRole('button', { name: 'Yes' }).tap();

  const panel = page.getByRole('dialog', { name: 'Verify Password' });
  await page.getByRole('button', { name: 'Authenticate' }).tap();
  await expect(page.getByRole('alert').getByText('Please enter password for verification')).toBeVisible();
  await page.getByRole('textbox', { name: 'Password' }).fill('not-my-password');
  await page.getByRole('button', { name: 'Authenticate' }).tap();
  await expect(page.getByRole('alert').getByText('Invalid password')).toBeVisible();
  // A status of success means that the password still opens the account, so the wrong one has
  // closed nothing.
  expect(await credentials(request, member)).toMatchObject({ status: 'success' });

  // The back end refuses once: the member hears of it and tries again.
  await disturb(request, member.id, 'GET User/UpdateUserStatus/:userID/:status_id', 'refuse');
  // The password is right this time, so it is the change of status that gets refused. The text
  // stays in the field, which is why the next tap on Authenticate needs no new fill.
  await page.getByRole('textbox', { name: 'Password' }).fill(member.password);
  await page.getByRole('button', { name: 'Authenticate' }).tap();
  await expect(page.getByText('Refused for a test.')).toBeVisible();

  // If the member cancels while the password is being checked, the account stays.
  const letGo = await hold(page, '**/User/AuthenticateUser');
  // Set up before the tap so that the response cannot be missed. The order below matters: the
  // panel is cancelled first, then the answer is let go and awaited. A correct password is thus
  // confirmed after the cancel, and the account must still be open.
  const checked = page.waitForResponse('**/User/AuthenticateUser');
  await page.getByRole('button', { name: 'Authenticate' }).tap();
  await page.getByRole('button', { name: 'Cancel' }).tap();
  await expect(panel).toBeHidden();
  letGo();
  await checked;
  await page.getByRole('button', { name: 'Deactivate Account' }).tap();
  await page.getByRole('radio', { name: 'Delete' }).tap();
  await page.getByRole('button', { name: 'Yes' }).tap();
  // The reopened panel must not hold the password from before the cancel.
  await expect(page.getByRole('textbox', { name: 'Password' })).toHaveValue('');
  expect(await credentials(request, member)).toMatchObject({ status: 'success' });

  await page.getByRole('textbox', { name: 'Password' }).fill(member.password);
  await page.getByRole('button', { name: 'Authenticate' }).tap();
  await expect(panel).toBeHidden();
  await expect(page.getByRole('button', { name: 'Menu', exact: true })).toBeHidden();
  // The same question that answered success twice above now answers error, as the account is
  // closed.
  expect(await credentials(request, member)).toMatchObject({ status: 'error' });
});
