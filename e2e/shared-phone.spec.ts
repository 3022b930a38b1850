/*
 * Lets two members use the same page one after the other while a profile change of the first is
 * still under way. The change must be saved for the first member, and neither its name nor its
 * success message may show up for the second.
 */
import { expect } from '@playwright/test';

import { addMember, disturb, elsewhere, expectSignedIn, sendSignIn, signIn, test } from './members.ts';

test('what one member has begun does not reach the next one', async ({ page, request }) => {
  const first = await signIn(page);
  const second = await addMember(request, { firstName: 'Bilal' });
  await page.goto('/home_member');
  const menu = page.getByRole('button', { name: 'Menu', exact: true });
  await menu.tap();
  await page.getByRole('button', { name: 'My Profile' }).tap();
  await page.getByRole('textbox', { name: 'First Name' }).fill('Mariam');
  // The delay keeps the update unanswered while the first member goes back and logs out and the
  // second signs in.
  await disturb(request, first.id, 'POST Member/UpdateMemberProfile', 'delay', { delay: 4000 });
  await page.getByRole('button', { name: 'Update' }).tap();
  await page.getByRole('button', { name: 'Back' }).tap();
  await menu.tap();
  await page.getByRole('button', { name: 'Log Out' }).tap();
  await sendSignIn(page, second.userName, second.password);
  await expectSignedIn(page, second.userName);

  const { get, memberID } = await elsewhere(request, first);
  // Polls, because the delayed update may not have been carried out yet.
  await expect.poll(() => get(`Member/GetMemberProfile/${memberID}`)).toMatchObject({ firstName: 'Mariam' });
  await menu.tap();
  await expect(page.getByRole('navigation', { name: 'Menu' }).getByText('Bilal Khan')).toBeVisible();
  await expect(page.getByText('updated successfully')).toBeHidden();
});
