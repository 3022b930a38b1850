/*
 * Takes members through the login screen: with a wrong password, with a detour over the sign-up
 * form, without a connection and with steps back in the history. Where the form itself is tested,
 * the account is made with addMember and the test signs in by hand. The last test starts signed
 * in, since it only follows the addresses.
 */
import { expect } from '@playwright/test';

import { addMember, expectSignedIn, failedRequests, sendSignIn, signIn, test } from './members.ts';

test('a member who mistypes the password is told, and gets in with the right one', async ({ page, request }) => {
  const { userName, password } = await addMember(request);
  await page.goto('/login?returnUrl=%2Fcounter');

  await page.getByRole('button', { name: 'Sign In' }).click();
  await expect(page.getByRole('alert')).toHaveText('All fields are required.');

  // The name is typed with a '#' before and a '!' behind it and is not corrected later, yet the
  // sign-in succeeds for userName. So the field has to drop both: '#abc!' must end up as 'abc'.
  await page.getByRole('textbox', { name: 'Username' }).pressSequentially(`#${userName}!`);
  await page.keyboard.press('Enter');
  await expect(page.getByRole('textbox', { name: 'Password' })).toBeFocused();
  await page.getByRole('textbox', { name: 'Password' }).fill('not-the-password');
  await page.getByRole('button', { name: 'Sign In' }).click();
  await expect(page.getByRole('alert')).toHaveText('Username or password is incorrect');

  await page.getByRole('textbox', { name: 'Password' }).fill(password);
  await page.getByRole('button', { name: 'Sign In' }).click();
  await expectSignedIn(page, userName);
  // The returnUrl above decodes to /counter, but the member must end up neither there nor on the
  // login screen.
  await expect(page).not.toHaveURL(/login|counter/);
});

test('what was typed outlives a look at the other forms, and a step back signs nobody out', async ({
  page,
  request,
}) => {
  const { userName, password } = await addMember(request);
  // Waits until the tapped link is gone, which shows that the other form has taken over. Both
  // forms have a Username and a Password field, so without this wait a fill could land in the form
  // that is being left.
  const follow = async (name: string) => {
    await page.getByRole('link', { name }).tap();
    await expect(page.getByRole('link', { name })).toBeHidden();
  };
  await page.goto('/signup');
  await page.getByRole('textbox', { name: 'First Name' }).fill('Noor');
  await follow('Login here');
  await page.getByRole('textbox', { name: 'Username' }).fill(userName);
  await follow('Sign Up');
  await expect(page.getByRole('textbox', { name: 'First Name' })).toHaveValue('Noor');
  await follow('Login here');
  await expect(page.getByRole('textbox', { name: 'Username' })).toHaveValue(userName);
  await page.getByRole('textbox', { name: 'Password' }).fill(password);
  await page.getByRole('button', { name: 'Sign In' }).tap();
  await expect(page).toHaveURL('/home_member');
  await page.goBack();
  await expect(page).toHaveURL('/home_member');
  await expectSignedIn(page, userName);
});

test.describe('without a network', () => {
  // Holds for this group only, because the aborted request makes the browser report an error.
  test.use({ expectedErrors: failedRequests });

  test('a lost connection is told, and the next try signs in a member who is still to confirm the account', async ({
    page,
    request,
  }) => {
    const { userName, password } = await addMember(request, { isAccountConfirmed: false });
    await page.goto('/login');
    // Aborting makes the request fail without any answer, as a lost connection does. The unroute
    // further down lets the second try through.
    await page.route('**/User/AuthenticatePublicV2', (route) => route.abort());
    await sendSignIn(page, userName, password);
    await expect(page.getByText('Oops: Something went wrong.')).toBeVisible();

    await page.unroute('**/User/AuthenticatePublicV2');
    await page.getByRole('button', { name: 'Sign In' }).click();
    await expectSignedIn(page, userName);
    // localStorage keeps text only, so an unconfirmed account is the string '0' and not a number.
    expect(await page.evaluate(() => localStorage.getItem('is_account_confirmed'))).toBe('0');
  });
});

test('the root address leads a member on, and a step back does not end on its loader', async ({ page }) => {
  await signIn(page);
  // Gives the history an entry before the root address. The step back reaches /counter only if
  // /home_member has replaced the root entry; otherwise it would stop at the root, which leads
  // forward again.
  await page.goto('/counter');
  await page.goto('/');
  await expect(page).toHaveURL('/home_member');
  await page.goBack();
  await expect(page).toHaveURL('/counter');
});
