/*
 * Walks newcomers through the choice of an interest and a first channel. They go through up to
 * three levels of categories, then subscribe, and only then may go home. The other tests leave
 * this path: saving fails, the member goes back too early, the address names another category, or
 * nothing was chosen. Which screen appears depends on the preferences stored with the member, so
 * each test sets them at sign-in.
 */
import { expect } from '@playwright/test';

import { disturb, hold, signIn, test } from './members.ts';

/**
 * The empty list of preferences is what makes this member a newcomer.
 */
const newcomer = { firstName: 'Daniel', memberInfo: { catergoryPreferences: [] } };

test('a newcomer chooses an interest, subscribes to a channel and goes home', async ({ page }) => {
  await signIn(page, newcomer);
  // exact matters here: "Subscribe" would otherwise also match "Unsubscribe".
  const button = (name: string) => page.getByRole('button', { name, exact: true });

  await page.goto('/category');
  await expect(page.getByRole('heading', { name: 'Hi Daniel,' })).toBeVisible();
  await button('Education').click();
  await expect(page.getByText('Step 2: Select Field')).toBeVisible();
  await button('University').click();
  await expect(page.getByText('Step 3: Select Subject')).toBeVisible();
  await button('Coding').click();
  await expect(page.getByText('Initial setup completed.')).toBeVisible();
  await button('Search Community').click();

  await expect(page.getByRole('heading', { name: 'Bits & Bytes Meetup' })).toBeVisible();
  // Without a subscription the way home is barred, and the member is told why.
  await button('Home').click();
  await expect(page.getByText('You must subscribe atleast one channel.')).toBeVisible();
  await button('Subscribe').first().click();
  await expect(button('Unsubscribe')).toHaveCount(1);
  await button('Home').click();
  await button('Yes').click();
  await expect(page).not.toHaveURL(/channels/);

  // The interest is saved by now, so the choice is skipped and the search for channels appears in
  // its place.
  await page.goto('/category');
  await expect(page.getByRole('heading', { name: 'Find & Subscribe Community' })).toBeVisible();
  await page.goto('/channels?isFirstTime=true');
  await expect(button('Unsubscribe')).toHaveCount(1);
});

test('the member hears of what fails, and tries again', async ({ page, request }) => {
  const { id: accountID } = await signIn(page, newcomer);
  const refuse = (operation: string) => disturb(request, accountID, operation, 'refuse');
  // Reads the number from the stored member, not from the screen, so it shows what the app will go
  // by later.
  const subscriptions = () =>
    page.evaluate(() => {
      const { memberInfo } = JSON.parse(localStorage['currentUser'] as string) as { memberInfo: object };
      return (memberInfo as Record<string, unknown>)['numOfSubscribedChannels'];
    });

  await page.goto('/sub_category_prefix?categoryID=7&subCategoryID=71');
  await refuse('POST Member/UpdateInterests');
  await page.getByRole('button', { name: 'Cricket' }).click();
  await expect(page.getByText('Unable to complete setup. Please contact support.')).toBeVisible();
  // The refusal was for one request, so the same button works the second time.
  await page.getByRole('button', { name: 'Cricket' }).click();

  await refuse('POST Member/SubscribeChannel');
  await page.getByRole('button', { name: 'Subscribe' }).click();
  await expect(page.getByText('Oops: Something went wrong.')).toBeVisible();
  // A refused subscription must not be counted. The message was awaited first, so the failure has
  // been dealt with by now.
  expect(await subscriptions()).toBe(0);
  await page.getByRole('button', { name: 'Subscribe' }).click();
  await expect.poll(subscriptions).toBe(1);
  await page.getByRole('button', { name: 'Unsubscribe' }).click();
  await expect.poll(subscriptions).toBe(0);
});

test('who goes back while a choice is being saved stays there', async ({ page }) => {
  await signIn(page, newcomer);
  await page.goto('/sub_category?categoryID=7&isFirstTime=true');
  await page.getByRole('button', { name: 'Sports' }).click();
  // Keeps the saving open until letGo is called, so that the member can go back in between.
  const letGo = await hold(page, '**/Member/UpdateInterests');
  await page.getByRole('button', { name: 'Cricket' }).click();
  await page.goBack();
  letGo();
  await expect(page.getByText('Initial setup completed.')).toBeVisible();
  // The late answer must not carry the member forward. The escaped question mark counts:
  // sub_category_prefix? would not match.
  await expect(page).toHaveURL(/sub_category\?/);
});

test('without an interest or a channel the way leads back to the choice', async ({ page }) => {
  await signIn(page, newcomer);
  await page.goto('/channels?isFirstTime=true');
  await expect(page).toHaveURL('/category');

  // This address lacks isFirstTime and is not turned away, but its list is empty. The member still
  // has no interest, so Home leads to the choice.
  await page.goto('/channels?subCategoryPrefixID=131');
  await expect(page.getByText('No channels available in this category.')).toBeVisible();
  await page.getByRole('button', { name: 'Home' }).click();
  await expect(page).toHaveURL('/category');
});

test('a new interest counts more than the address, and without a third level shows all below it', async ({ page }) => {
  // A third level of 0 means that none was chosen. The address below asks for 711, yet the
  // channels must be those of 41.
  const catergoryPreferences = [{ categoryID: 4, subCategoryID: 41, subCategoryPrefixID: 0 }];
  await signIn(page, { memberInfo: { catergoryPreferences } });
  await page.goto('/channels?isFirstTime=true&subCategoryPrefixID=711');
  // A list of texts is compared in number and order, so no further channel may appear.
  await expect(page.getByRole('heading', { level: 2 })).toHaveText([
    'Campus Connect',
    'Bits & Bytes Meetup',
    'Pixel Players',
  ]);
});
