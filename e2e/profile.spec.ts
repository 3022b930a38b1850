import { expect, type Page } from '@playwright/test';

import type { UserModel } from '../src/app/models/user.model.ts';
import { elsewhere, failedRequests, openOnPhone, signIn, test } from './members.ts';

test.use({ expectedErrors: failedRequests });

/** Opens the profile of a new member, in the app on a phone. */
async function openProfile(page: Page, account = {}): Promise<string> {
  const { userName } = await signIn(page, account);
  await openOnPhone(page, '/member_profile');
  return userName;
}

const update = (page: Page) => page.getByRole('button', { name: 'Update' });

test('a new name and picture are there at the next start, though the picture takes a second try', async ({ page }) => {
  await openProfile(page);
  const picture = page.getByRole('img', { name: 'Your picture' });
  await page.getByRole('button', { name: 'Change picture' }).tap();
  await page.getByRole('button', { name: 'Take a picture' }).tap();
  await page.getByRole('button', { name: 'Take the picture' }).tap();
  await expect(picture).toHaveAttribute('src', /^data:image\/png/);
  await page.getByRole('textbox', { name: 'First Name' }).fill('Mariam');
  await page.getByRole('button', { name: 'Region' }).press('Enter');
  await expect(page.getByRole('radio', { name: 'Pakistan' })).toBeInViewport();
  await page.evaluate(() => window.phone.pressBack());
  await expect(page.getByRole('radio', { name: 'Pakistan' })).toBeHidden();

  await page.route('**/pictures/upload', (route) => route.abort(), { times: 1 });
  await update(page).tap();
  await expect(page.getByText('Your profile is saved, but your picture is not.')).toBeVisible();
  await update(page).tap();
  await expect(page.getByText('Your profile has been updated successfully!')).toBeVisible();

  // The profile can't be loaded, so the name must come from the stored record.
  await page.route('**/GetMemberProfile/*', (route) => route.abort());
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Mariam Khan' })).toBeVisible();
  await expect(picture).toHaveAttribute('src', /pictures/);
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
});

test('a new phone number does not count before its code has come back', async ({ page, request }) => {
  const member = await signIn(page);
  const { memberID, get, post } = await elsewhere(request, member);
  const stored = () => get(`Member/GetMemberProfile/${memberID}`);
  const before = await stored();
  await page.goto('/member_profile');
  await page.getByRole('textbox', { name: 'Phone' }).fill('3331234567');
  await page.getByRole('button', { name: 'Please verify your number' }).tap();
  await page.getByRole('button', { name: 'Verify', exact: true }).tap();
  await expect(page.getByText('Enter the 4 digit code')).toBeVisible();
  // A profile that is saved in another window must not restore the old number.
  const other = await page.context().newPage();
  await other.goto('/member_profile');
  await expect(other.getByRole('textbox', { name: 'Phone' })).toHaveValue('3331234567');
  await other.getByRole('button', { name: 'Update' }).tap();
  await expect(other.getByText('Your profile has been updated successfully!')).toBeVisible();
  await other.close();
  expect(await stored()).toMatchObject({ phone: '3331234567' });
  await page.getByRole('button', { name: 'Close' }).tap();
  await expect.poll(stored).toEqual(before);

  // Another phone confirms a number in the meantime. That number stays.
  await page.getByRole('button', { name: 'Please verify your number' }).tap();
  await page.getByRole('button', { name: 'Verify', exact: true }).tap();
  await expect(page.getByText('Enter the 4 digit code')).toBeVisible();
  const proven = { id: memberID, phone: '3339876543', regionID: 167 };
  await post('Member/UpdateMemberVerificationDetail', proven);
  const looked = page.waitForResponse('**/GetMemberProfile/*');
  await page.getByRole('button', { name: 'Close' }).tap();
  await looked;
  expect(await stored()).toMatchObject(proven);
});

test('a first e-mail address is saved once the code sent to it has come back', async ({ page, request }) => {
  const address = `${await openProfile(page, { memberInfo: { emailAddress: undefined } })}@new-home.test`;
  const field = page.getByRole('textbox', { name: 'Email Address' });
  await expect(update(page)).toBeVisible();
  await field.fill(address);
  await expect(update(page)).toBeHidden();

  await page.getByRole('button', { name: 'Please verify your email' }).tap();
  await page.getByRole('button', { name: 'Verify', exact: true }).tap();
  const code = async () => {
    const letters = await request.get('/stand-in/letters', { params: { to: address } });
    return ((await letters.json()) as { code: string }[])[0]?.code ?? '';
  };
  await expect.poll(code).not.toBe('');
  await page
    .getByRole('textbox')
    .first()
    .pressSequentially(await code());
  await page.getByRole('button', { name: 'Verify now' }).tap();
  await page.getByRole('button', { name: 'Close' }).tap();
  await expect(page.getByText('Great, your email is verified and available!')).toBeVisible();

  await update(page).tap();
  await expect(page.getByText('Your profile has been updated successfully!')).toBeVisible();
  const stored = await page.evaluate(() => JSON.parse(localStorage.getItem('currentUser') ?? '') as UserModel);
  expect(stored.memberInfo).toMatchObject({ emailAddress: address });
  await page.reload();
  await expect(field).toHaveValue(address);
});
