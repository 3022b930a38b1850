/*
 * Checks what a member sees when the back end has done its work but the answer is lost, and in
 * related failures such as being offline or signed out. Most disturbances are ordered with
 * disturb, which affects the next reply of one operation to one member, so they are set just
 * before the tap that triggers it. The sign-up has no member to name yet and intercepts the
 * requests in the browser instead. The journeys then compare the message with the state that is
 * really stored.
 */
import { expect } from '@playwright/test';

import { disturb, expectSignedIn, failedRequests, signIn, test } from './members.ts';

// Lost answers appear as errors in the console, and without this line they would fail the
// journeys.
test.use({ expectedErrors: failedRequests });

test('a card whose removal got no answer is gone, and the member does not read that it was refused', async ({
  page,
}) => {
  const { id } = await signIn(page);
  await page.goto('/manage-card');
  const cards = page.getByRole('listitem');
  await expect(cards).toHaveCount(3);
  // The operation is named by its pattern, so :id stays as it is and is not filled in.
  await disturb(page.request, id, 'POST Member/DisableMemberCreditCards/:id', 'lose');
  await cards.last().getByRole('button', { name: 'Remove' }).tap();
  await page.getByRole('button', { name: 'Yes' }).tap();
  await expect(page.getByText('There was no answer.')).toBeVisible();
  // The removal was carried out, so three cards become two although the message speaks of no
  // answer.
  await expect(cards).toHaveCount(2);
});

test('a like shows what the back end has stored, also after a failure', async ({ page, context }) => {
  const { id } = await signIn(page);
  await page.goto('/home_member');
  const like = page.getByRole('article').getByRole('button', { name: 'Like' }).first();
  await expect(like).toHaveAttribute('aria-pressed', 'false');
  // Offline, the like never reaches the back end and the button must stay unpressed. With the lost
  // answer further down, the like is stored, so the button must end up pressed in spite of the
  // message.
  await context.setOffline(true);
  await like.tap();
  await expect(page.getByText('You are offline')).toBeVisible();
  await expect(like).toHaveAttribute('aria-pressed', 'false');
  await context.setOffline(false);
  await disturb(page.request, id, 'POST Post/LikePost', 'lose');
  await like.tap();
  await expect(page.getByText('There was no answer.')).toBeVisible();
  await expect(like).toHaveAttribute('aria-pressed', 'true');
  await like.tap();
  await expect(like).toHaveAttribute('aria-pressed', 'false');
});

test('a question whose answer was lost is not asked again', async ({ page, request }) => {
  const { id, userName } = await signIn(page);
  await page.goto('/product-qanda?channel_id=20001&product_id=300012');
  await disturb(request, id, 'POST Store/InsertProductQuestions', 'lose');
  const field = page.getByRole('textbox', { name: 'Enter your question(s) here' });
  await field.fill(`Is it warm, asks ${userName}`);
  await page.getByRole('button', { name: 'Send' }).tap();
  // An emptied field shows that the app counts the question as sent, so the member isn't led to
  // send it again.
  await expect(field).toHaveValue('');
  await expect(page.getByText(`Is it warm, asks ${userName}`)).toHaveCount(1);
});

test('an account that was created without an answer signs its member in, at the second try', async ({ page }) => {
  // The time makes the name new at each run, since a name that is taken could not be registered.
  const userName = `lost${Date.now()}`;
  await page.goto('/signup');
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await field('First Name').fill('Noor');
  await field('Last Name').fill('Hassan');
  // The address ends in a blank, which the sign-up has to cope with.
  await field('Email Address').fill(`${userName}@example.com `);
  await field('Username').fill(userName);
  await field('Password').fill('Secret-Code-27');
  await field('Confirm').fill('Secret-Code-27');
  // The fetch lets the back end create the account, and the abort hides the answer from the page.
  // This holds for the second try as well.
  await page.route('**/Member/Register', async (route) => {
    await route.fetch();
    await route.abort();
  });
  // Three sign-ins fail and later ones go through. So the first try ends without an answer, and
  // the second can get in with the account that exists by then.
  await page.route('**/User/AuthenticatePublicV2', (route) => route.abort(), { times: 3 });
  await page.getByRole('button', { name: 'Sign Up' }).tap();
  await expect(page.getByText('There was no answer.')).toBeVisible();
  await page.getByRole('button', { name: 'Sign Up' }).tap();
  await expectSignedIn(page, userName);
});

test('a new password that got no answer is not taken for a wrong one', async ({ page }) => {
  const { id, password } = await signIn(page);
  await page.goto('/member_profile');
  await page.getByRole('button', { name: 'Change Password' }).tap();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await field('Current Password').pressSequentially(password);
  await field('Enter Password').pressSequentially('New-Secret-27');
  await field('Confirm Password').fill('New-Secret-27');
  // Both disturbances are in place before the first tap. The form is not filled in again, so the
  // second tap sends the same passwords and must succeed, although the first may have changed the
  // password already.
  await disturb(page.request, id, 'POST Member/UpdateMemberProfile', 'lose');
  await disturb(page.request, id, 'POST User/AuthenticateUser', 'refuse');
  await page.getByRole('button', { name: 'Update' }).tap();
  await expect(page.getByText('There was no answer.')).toBeVisible();
  await page.getByRole('button', { name: 'Update' }).tap();
  await expect(page.getByText('Your profile has been updated successfully!')).toBeVisible();
});

test('who is signed out in the middle of a dialog is told so, and finds the form free', async ({ page }) => {
  const { id } = await signIn(page);
  await page.goto('/member_profile');
  await page.getByRole('textbox', { name: 'Phone' }).fill('3331234567');
  await page.getByRole('button', { name: 'Please verify your number' }).tap();
  // This is set once the dialog is open, so that the sign-out strikes the check of the phone
  // number.
  await disturb(page.request, id, 'GET Member/CheckingPhone/:phone/:memberID', 'sign out');
  await page.getByRole('button', { name: 'Verify', exact: true }).tap();
  await expect(page.getByText('You have been signed out.')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByText('Something went wrong')).toBeHidden();
  // A tap waits until the field can receive it, so this fails if anything still covers the form.
  await page.getByRole('textbox', { name: 'Username' }).tap();
});
