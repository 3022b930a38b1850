import { expect, type Locator, type Page } from '@playwright/test';

import { host, signIn, startShow, test } from './members.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Presses a control as screen readers do: first they move the focus to it. Sheets must have stopped moving before. */
async function press(control: Locator): Promise<void> {
  await expect(control.page().locator('.settling')).toHaveCount(0);
  await control.focus();
  await control.press('Enter');
}

test('each page takes the focus under its name, and a step back returns it to the control that was used', async ({
  page,
}) => {
  await signIn(page);
  await page.goto('/home_member');
  await press(button(page, /^Notifications/));
  await expect(page).toHaveTitle('Notifications · Lumavo');
  await expect(page.getByRole('region', { name: 'Notifications' })).toBeFocused();
  await press(button(page, 'Back'));
  await expect(button(page, /^Notifications/)).toBeFocused();
  await press(button(page, 'Menu'));
  await press(button(page, 'Wallet'));
  await expect(page.getByRole('region', { name: 'Wallet' })).toBeFocused();
  await page.goBack();
  await expect(button(page, 'Menu')).toBeFocused();

  const post = button(page, /^Cooking with Saima/).first();
  await press(post);
  await expect(page.getByRole('region', { name: 'Community' })).toBeFocused();
  await press(button(page, 'Join Community'));
  await expect(button(page, 'Leave Community')).toBeFocused();
  await page.goBack();
  await expect(post).toBeFocused();
});

test('a page that takes its time keeps the focus when it has loaded', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  await page.route('**/GetChannelByID/**', async (route) => {
    await expect(page.getByRole('region', { name: 'Community' })).toBeFocused();
    await route.continue();
  });
  await press(button(page, /^Cooking with Saima/).first());
  await expect(page.getByRole('region', { name: 'Community' })).toBeFocused();
});

test('a search says what it has found, and what is opened from it takes the focus', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  await press(page.getByRole('navigation', { name: 'Main screens' }).getByRole('button', { name: 'Search' }));
  const field = page.getByRole('searchbox');
  await expect(field).toBeFocused();
  await page.getByRole('group', { name: 'Search scope' }).getByRole('button', { name: 'Communities' }).click();
  await field.fill('cooking');
  await expect(page.getByText("Results for 'cooking'")).toHaveRole('status');
  await field.fill('no such thing');
  await expect(page.getByText("No results for 'no such thing'")).toHaveRole('status');
  await field.fill('cooking');
  await field.press('Enter');
  await expect(page.locator('form').getByRole('button', { name: 'Search' })).toBeFocused();
  await press(button(page, 'Cooking with Saima'));
  await expect(page.getByRole('region', { name: 'Community' })).toBeFocused();
});

test('a button that has sent something keeps the focus', async ({ page }) => {
  await page.goto('/login');
  await page.getByRole('textbox', { name: 'Username' }).fill('amina');
  await page.getByRole('textbox', { name: 'Password' }).fill('not hers');
  const signInButton = button(page, 'Sign In');
  const answered = page.waitForResponse(/AuthenticatePublicV2/);
  await press(signInButton);
  await answered;
  await expect(signInButton).toBeFocused();
});

test('each step of a payment takes the focus, and its end says what is left to do', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  await button(page, 'Events').click();
  await press(button(page, 'Support').first());
  await page.getByRole('checkbox', { name: 'Click here to indicate' }).check();
  await press(button(page, 'Proceed to Pay'));
  await page.getByRole('textbox', { name: 'Amount' }).fill('12');
  await press(button(page, 'Donate').last());
  await expect(page.getByRole('group', { name: 'Select a payment method' })).toBeFocused();
  await page.getByRole('radio', { name: 'JazzCash' }).check();
  await page.getByRole('textbox', { name: 'JazzCash ID/Number' }).fill('03001112222');
  await press(button(page, 'Submit'));
  await expect(page.getByRole('heading', { name: 'Thank you for your support!' })).toBeFocused();
  await expect(page.getByRole('alert').getByText('Please approve Lumavo payment request')).toBeVisible();
});

test('a quiz question takes the focus and so does its result, but not from who is writing', async ({
  page,
  request,
}) => {
  const { room, memberInfo } = await startShow(request);
  await signIn(page, { memberInfo });
  await page.goto('/live-quiz-contest?c=11');
  await expect(page.getByText(/^Comments \(/)).toBeVisible();

  await host(request, 'ask', { room, question: 1 });
  await expect(page.getByRole('group', { name: 'How many players' })).toBeFocused();
  await press(button(page, 'A 9'));
  await press(button(page, 'Yes'));
  await expect(button(page, 'A 9')).toBeFocused();
  await host(request, 'announce', { room, winner: 'other' });
  await expect(page.getByRole('dialog', { name: 'Result' })).toBeFocused();
  await expect(button(page, 'A 9 Wrong answer')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog', { name: 'Result' })).toBeHidden();

  const comment = page.getByRole('textbox');
  await comment.focus();
  await host(request, 'ask', { room, question: 2 });
  await expect(page.getByRole('group', { name: 'What is hummus made of?' })).toBeVisible();
  await expect(comment).toBeFocused();
});

test('a sheet is closed by its handle, while the bars behind it rest', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  const comments = button(page, /comments$/).first();
  await press(comments);
  const sheet = page.getByRole('dialog', { name: 'Comments' });
  await expect(sheet).toBeVisible();
  await button(page, 'Menu').focus();
  await expect(button(page, 'Menu')).not.toBeFocused();
  await press(sheet.getByRole('button', { name: 'Close' }));
  await expect(comments).toBeFocused();
});

test('a field that is wrong says why', async ({ page }) => {
  await signIn(page);
  await page.goto('/member_profile');
  const address = page.getByRole('textbox', { name: 'Email Address' });
  await address.fill('nobody');
  await expect(address).toHaveAttribute('aria-invalid', 'true');
  await expect(address).toHaveAccessibleDescription('Please enter a correct email address.');
  await address.fill('somebody@lumavo.test');
  await expect(address).not.toHaveAttribute('aria-invalid');
});
