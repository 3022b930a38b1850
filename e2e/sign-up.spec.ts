/*
 * Follows an invitation from its link to a registered account, and checks the case where somebody
 * is already signed in on the device. The first test fills the form with a wrong and then a right
 * referral code, and afterwards reads the recorded requests to see what was really sent.
 */
import { expect } from '@playwright/test';

import { addMember, expectSignedIn, signIn, test } from './members.ts';

test('an invited visitor signs up and is signed in at once', async ({ page, request }) => {
  const friend = await addMember(request);
  // The id of the new friend makes the name unique, so repeated runs do not collide.
  const userName = `newcomer${friend.id}`;
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await page.goto('/signup?ref=nobody');
  await expect(page.getByText('Invalid Referral Code. Please choose different code')).toBeVisible();
  await page.getByRole('button', { name: 'Sign Up' }).click();
  await expect(page.getByText('Invalid referral code.', { exact: true })).toBeVisible();

  await field('First Name').fill('Noor');
  await field('Last Name').fill('Hassan');
  await field('Email Address').fill(`${userName}@example.com`);
  await field('Username').fill(userName);
  // The '!' is dropped while typing, so 'Secret!-Code-27' becomes 'Secret-Code-27', the very text
  // that Confirm gets below.
  await field('Password').pressSequentially('Secret!-Code-27');
  await expect(page.getByText('“!” was left out.')).toBeVisible();
  await field('Confirm').fill('Secret-Code-27');
  // A referral code is the user name followed by the id: 'sam' with id 12 gives 'sam12'.
  await field('Referral Code (Optional)').fill(`${friend.userName}${friend.id}`);
  await page.getByRole('link', { name: 'Login here' }).click();
  await page.getByRole('link', { name: 'Sign Up' }).click();
  await expect(field('Referral Code (Optional)')).toHaveValue(`${friend.userName}${friend.id}`);
  // The form is sent only once.
  await page.getByRole('button', { name: 'Sign Up' }).dblclick();
  await expectSignedIn(page, userName);

  const sent = await request.get('/stand-in/requests', { params: { operation: 'POST Member/Register' } });
  const requests = (await sent.json()) as { body: { userName: string } }[];
  // An expected list of one entry fails on two requests as well as on none, which proves that the
  // double click registered once. The filter leaves out registrations of other members.
  expect(requests.filter(({ body }) => body.userName === userName)).toEqual([
    expect.objectContaining({
      body: expect.objectContaining({ countryID: 167, referralCode: `${friend.userName}${friend.id}` }),
    }),
  ]);
});

test('a member who opens an invitation is asked to log out first', async ({ page }) => {
  await signIn(page);
  await page.goto('/signup?ref=nobody');
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('textbox', { name: 'Referral Code (Optional)' })).toHaveValue('nobody');
  // getItem answers null only for a missing key, so the account must be removed from the storage.
  expect(await page.evaluate(() => localStorage.getItem('currentUser'))).toBeNull();
});
