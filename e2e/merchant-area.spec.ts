/*
 * Drives the merchant screens: choosing a store, looking around without one, and the life of a
 * product from adding to deletion. The stores passed at sign-in decide what the screens offer.
 * Besides the visible text, the tests look at what lies behind it, which is the chosen store in
 * localStorage and the requests recorded for the member. The steps of a test build on each other,
 * so they can't be reordered.
 */
import { expect, type Page } from '@playwright/test';

import { disturb, hold, openOnPhone, sentBy, signIn, test } from './members.ts';

/**
 * The inactive store comes first, so a screen that simply took the first entry would fail. The
 * logos are an empty text in one active store and null in the other, so both forms pass through
 * the screens.
 */
const stores = [
  { id: 20007, name: 'The Little Toy Box', logo: '', isActive: false },
  { id: 20005, name: 'Casa & Co.', logo: '', isActive: true },
  { id: 20008, name: 'Page & Ink', logo: null, isActive: true },
];

/**
 * Reads the choice from the stored member and not from the screen. The function runs in the
 * browser, and the id and the name come back as one array, to be compared in a single step.
 */
const storedStore = (page: Page) =>
  page.evaluate(() => {
    const { organizationInfo } = JSON.parse(localStorage['currentUser'] as string) as {
      organizationInfo: { defaultChannelID: number; defaultChannelName: string };
    };
    return [organizationInfo.defaultChannelID, organizationInfo.defaultChannelName];
  });

test('a merchant works on the first open store, and changes to another one', async ({ page }) => {
  await signIn(page, { organizationInfo: { id: 1, storeChannels: stores } });
  await openOnPhone(page, '/marketplace');
  await page.getByRole('link', { name: 'My Store' }).tap();
  await expect(page.getByRole('heading', { name: 'Casa & Co.' })).toBeVisible();
  await expect(page.getByText('871 Followers')).toBeVisible();

  await page.getByRole('button', { name: 'Change' }).tap();
  // Change clears the stored store to 0 and an empty name before another one is picked. This is
  // read once, without retries, so the clearing has to be done when the tap returns.
  expect(await storedStore(page)).toEqual([0, '']);
  await page.getByText('Select your store', { exact: true }).tap();
  // The list of texts checks number and order too: of the three stores, the inactive one must not
  // be offered.
  await expect(page.getByRole('radio')).toHaveText(['Casa & Co.', 'Page & Ink']);
  await page.getByRole('radio', { name: 'Page & Ink' }).tap();
  await page.getByRole('button', { name: 'OK' }).tap();
  // The two stores differ in their followers, 871 and 35, so this shows that the figures have
  // changed along with the name.
  await expect(page.getByText('35 Followers')).toBeVisible();
  expect(await storedStore(page)).toEqual([20008, 'Page & Ink']);

  await page.getByRole('button', { name: 'Go Live' }).tap();
  await expect(page.getByText('This feature is not available yet')).toBeVisible();

  // The back button closes the menu first.
  const menu = page.getByRole('navigation', { name: 'Menu' });
  await page.getByRole('button', { name: 'My account' }).tap();
  await expect(menu).toBeVisible();
  await page.evaluate(() => window.phone.pressBack());
  await expect(menu).toBeHidden();
  // The address is still the same, so the back button was used up by the menu and did not leave
  // the screen as well.
  await expect(page).toHaveURL(/home-merchant-area/);

  // The key is used, since a second tap so soon would be ignored.
  await page.getByRole('button', { name: 'My account' }).press('Enter');
  await menu.getByRole('button', { name: 'My Stores' }).tap();
  await expect(page).toHaveURL(/my_channels\?communityId=2/);
  await expect(page.getByRole('button', { name: 'Member Zone' })).toBeHidden();
});

test('a member without a store can look around', async ({ page }) => {
  await signIn(page);
  await page.goto('/home-merchant-area');
  await expect(page.getByText('You have no active store')).toBeVisible();
  const tabs = page.getByRole('navigation', { name: 'My store' });
  for (const name of ['Sessions', 'Go Live']) {
    await tabs.getByRole('button', { name }).tap();
    await expect(page.getByText('First create store..')).toBeVisible();
    // The message has to go before the next round. Otherwise the second tap would find the message
    // of the first, and prove nothing.
    await expect(page.getByText('First create store..')).toBeHidden();
  }
  await tabs.getByRole('button', { name: 'Products' }).tap();
  await expect(page.getByText('This feature is not available yet')).toBeVisible();
  // The tab for products only answers with a message, so the screen is opened by its address.
  await page.goto('/products-merchant-area');
  await page.getByRole('button', { name: 'Add a product' }).tap();
  await expect(page.getByText('First create store..')).toBeVisible();
  await page.getByRole('button', { name: 'Member Zone' }).tap();
  await expect(page.getByRole('navigation', { name: 'Main screens' })).toBeVisible();
  await expect(tabs).toBeHidden();
});

test('a merchant adds a product, changes it and deletes it', async ({ page, request }) => {
  // The time serves as the id, so that no product of an earlier run belongs to this store and the
  // list starts empty.
  const store = { id: Date.now(), name: 'Tea Corner', logo: '', isActive: true };
  const { id: accountID } = await signIn(page, { organizationInfo: { id: 1, storeChannels: [store] } });
  const sent = async (operation: string) => (await sentBy(request, accountID, operation)).map(({ body }) => body);
  const field = (name: string) => page.getByRole('textbox', { name });
  const submit = page.getByRole('button', { name: 'Submit' });
  await page.goto('/products-merchant-area');
  await expect(page.getByText('No Product is added in your cart')).toBeVisible();

  await page.getByRole('button', { name: 'Add a product' }).tap();
  // Typing key by key lets the fields deal with each character. The title loses # and & but keeps
  // the spaces around them, 'x12.5.3' becomes 12.53 without the letter and the second point, and
  // '4.5' becomes 45.
  await field('Product Title').pressSequentially('Tea #1 & pot_2');
  await field('Price').pressSequentially('x12.5.3');
  await field('Quantity').pressSequentially('4.5');
  await field('Size').fill('1 l');
  // Everything but the picture is filled in, so the message shows that the picture is required
  // too.
  await submit.tap();
  await expect(page.getByText('All fields are required.')).toBeVisible();

  // The waiting starts before the tap, or the event could pass unseen. It is awaited only after
  // the tap.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'From device' }).tap();
  await (await chooser).setFiles('dev-backend/media/products/teapot.jpg');
  await expect(page.getByRole('button', { name: 'Choose a different image' })).toBeVisible();
  // The back end refuses the product at first. The picture is stored already, and must not be sent again.
  await disturb(request, accountID, 'POST Store/InsertProduct', 'refuse');
  // Counts over both tries, the refused one and the next. One upload in all means that the second
  // try used the stored picture.
  let uploads = 0;
  page.on('request', (upload) => (uploads += upload.url().endsWith('/pictures/upload') ? 1 : 0));
  await submit.tap();
  await expect(page.getByText('Refused for a test.')).toBeVisible();
  await submit.dblclick();
  await expect(page.getByText('Product added successfully!')).toBeVisible();
  expect(uploads).toBe(1);
  const added = { name: 'Tea 1  pot_2', price: '12.53', quantity: '45', size: '1 l', communityID: store.id };
  // The two entries are the refused try and the successful one. A third would mean that the double
  // click had sent the product twice.
  expect(await sent('POST Store/InsertProduct')).toMatchObject([added, added]);

  // The stored title has two spaces in a row. Matching by text folds them into one, hence the
  // single space here.
  const product = page.getByRole('listitem').filter({ hasText: 'Tea 1 pot_2' });
  await expect(product).toContainText('Qty : 45');

  // What is typed and not saved changes nothing.
  await product.getByRole('button', { name: 'Edit' }).tap();
  await field('Price').fill('99');
  await page.getByRole('button', { name: 'Close' }).tap();
  await expect(product).toContainText('Rs.12.53');

  await product.getByRole('button', { name: 'Edit' }).tap();
  await expect(field('Price')).toHaveValue('12.53');
  await field('Quantity').fill('0');
  // If the member closes the dialog before the answer, the change is carried out all the same.
  const letGo = await hold(page, '**/Store/EditProduct');
  await submit.tap();
  await page.getByRole('button', { name: 'Close' }).tap();
  await expect(submit).toBeHidden();
  // The request is released only when the dialog is gone, so the answer can't reach an open
  // dialog.
  letGo();
  await expect(page.getByText('Product updated successfully!')).toBeVisible();
  await expect(product).toContainText('Out of Stock');
  // The price goes out as a number here, while adding sent it as the text '12.53'. The quantity
  // stays a text in both.
  expect(await sent('POST Store/EditProduct')).toMatchObject([
    { price: 12.53, quantity: '0', storeName: '', rating: 0 },
  ]);

  await product.getByRole('button', { name: 'Delete' }).tap();
  await expect(page.getByText('Are you sure to delete Tea 1 pot_2?')).toBeVisible();
  await page.getByRole('button', { name: 'Yes' }).tap();
  await expect(page.getByText('No Product is added in your cart')).toBeVisible();
});
