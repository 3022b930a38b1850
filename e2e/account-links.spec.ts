/*
 * Tests the two links that members get by e-mail: the one for a new password and the one that
 * confirms an address. Each test adds its own member, asks for the letter in the browser, reads
 * the link from the server's list of letters and opens it. Signing in afterwards shows whether the
 * account has really changed.
 */
import { APIRequestContext, expect } from '@playwright/test';

import { addMember, expectSignedIn, sendSignIn, test } from './members.ts';

/**
 * Gives the link of the first letter in the server's list that has this subject, and waits until
 * there is one.
 */
async function linkInLastLetter(request: APIRequestContext, to: string, about: string): Promise<string> {
  const link = async () => {
    const letters = (await (await request.get('/stand-in/letters', { params: { to } })).json()) as {
      about: string;
      link: string;
    }[];
    // An empty text stands for "no letter yet" and keeps the poll going.
    return letters.find((letter) => letter.about === about)?.link ?? '';
  };
  await expect.poll(link).not.toBe('');
  // The poll only checks the value and doesn't return it, so the link is fetched once more.
  return link();
}

test('a forgotten password is replaced through the link in the e-mail, which works once', async ({ page, request }) => {
  const { userName, emailAddress, password } = await addMember(request);
  await page.goto('/login');
  await page.getByRole('link', { name: 'Forgot Password?' }).click();
  await page.getByRole('textbox', { name: 'Enter Email' }).fill(emailAddress);
  await page.getByRole('button', { name: 'Send Email' }).click();
  await expect(page.getByRole('button', { name: 'Send again?' })).toBeVisible();

  const link = await linkInLastLetter(request, emailAddress, 'Reset your password');
  await page.goto(link);
  // Both boxes get the same weak password, so that only its strength can be the reason for the
  // refusal.
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill('weak');
  await page.getByRole('textbox', { name: 'Retype Password' }).fill('weak');
  await page.getByRole('button', { name: 'Update' }).click();
  await expect(page.getByText(/^Please enter a strong password/)).toBeVisible();
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill('New-Secret-27');
  await page.getByRole('textbox', { name: 'Retype Password' }).fill('New-Secret-27');
  await page.getByRole('button', { name: 'Update' }).click();
  await page.getByRole('link', { name: 'Sign-In' }).click();

  // The old password has to fail first; otherwise the new one might just have been added to it.
  await sendSignIn(page, userName, password);
  await expect(page.getByRole('alert')).toHaveText('Username or password is incorrect');
  await sendSignIn(page, userName, 'New-Secret-27');
  await expectSignedIn(page, userName);

  await page.goto(link);
  // Waiting for this text first means that the missing button isn't checked on a page that is
  // still loading.
  await expect(page.getByText('You can no longer use this link')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Update' })).toBeHidden();
});

test('the link in the confirmation e-mail, sent again, activates the account', async ({ page, request }) => {
  const { userName, emailAddress, password } = await addMember(request, { isAccountConfirmed: false });
  // Returns the flag that the app stores at sign-in. Local storage holds text, hence '0' and '1'.
  const signIn = async () => {
    await sendSignIn(page, userName, password);
    await expectSignedIn(page, userName);
    return page.evaluate(() => localStorage.getItem('is_account_confirmed'));
  };
  await page.goto('/login');
  // A member can sign in before confirming; only the flag differs.
  expect(await signIn()).toBe('0');

  await page.goto('/resendemailconfirmation');
  await page.getByRole('button', { name: 'Resend Email' }).click();
  await page.goto(await linkInLastLetter(request, emailAddress, 'Confirm your e-mail address'));
  await expect(page.getByText('Account Activated!')).toBeVisible();

  // The flag is read after a new sign-in, as that is when this test expects it to be '1'.
  await page.getByRole('link', { name: 'Sign-In' }).click();
  expect(await signIn()).toBe('1');
});
