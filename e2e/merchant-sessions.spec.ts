/*
 * Takes a merchant through the live sales of two stores, first an empty list and then a long one.
 * Choosing a store needs the screen on which none is chosen, and Change brings that screen back.
 * Each time the merchant returns from a sale, the list must still show that sale.
 */
import { expect } from '@playwright/test';

import { openOnPhone, scrollTo, signIn, test } from './members.ts';

test('a merchant goes through the live sales of one store after the other', async ({ page }) => {
  // The second store is inactive and can still be chosen on this screen, which the test does
  // first.
  const storeChannels = [
    { id: 20005, name: 'Casa & Co.', logo: null, isActive: true },
    { id: 20008, name: 'Page & Ink', logo: null, isActive: false },
  ];
  await signIn(page, { organizationInfo: { id: 1, storeChannels } });
  const session = (title: string) => page.getByRole('button', { name: title });
  const choose = async (store: string) => {
    await page.getByText('Select your store', { exact: true }).tap();
    await page.getByRole('radio', { name: store }).tap();
    await page.getByRole('button', { name: 'OK' }).tap();
    await expect(page.getByRole('heading', { name: store })).toBeVisible();
  };
  await openOnPhone(page, '/sessions-merchant-area');
  await choose('Page & Ink');
  await expect(page.getByText('No session found')).toBeVisible();
  await page.getByRole('button', { name: 'Change' }).tap();
  await choose('Casa & Co.');

  await session('Rugs from three valleys').tap();
  await expect(page).toHaveURL(/livesessionschedule\?_postId=\d+&_sqlID=1/);
  await expect(page.getByRole('heading', { name: 'Rugs from three valleys' })).toBeVisible();
  await page.goBack();

  await expect(session('Rugs from three valleys')).toBeVisible();
  // Before this sale, the list has a whole page of other posts and a sale that can't be read.
  await scrollTo(page, session('Our very first live sale'));
  await session('Our very first live sale').tap();
  // This sale opens as a recording, while the one above opened the schedule screen.
  await expect(page).toHaveURL('/recordedlivesession?page=sessions');
  await expect(page.getByRole('paragraph').getByText('Our very first live sale')).toBeVisible();
  await page.goBack();

  // Being in the viewport is more than being visible: the list must come back at the place where
  // it was left.
  await expect(session('Our very first live sale')).toBeInViewport();
  const row = page.getByRole('article').filter({ has: session('Our very first live sale') });
  await row.getByRole('button', { name: 'Share' }).tap();
  // The call is looked up anew at each poll, and is undefined until the app has made it. The
  // shared link leads to the schedule screen, although a tap on the same sale opens the recording.
  const shared = () =>
    page.evaluate(() => window.phone.calls.find(({ name }) => name === 'createShortLink')?.arguments);
  await expect.poll(shared).toMatchObject([
    {
      link: expect.stringMatching(/livesessionschedule\?_postId=\d+&_sqlID=1$/),
      socialMetaTagInfo: { socialTitle: 'Our very first live sale', socialDescription: 'Lumavo Media' },
    },
  ]);
});
