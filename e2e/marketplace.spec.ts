/*
 * Follows members through the marketplace: the timeline of followed stores, the catalogue with its
 * product sheet, the explorer with its filters, and questions to a store. Where the screen can't
 * prove enough, sentBy reads the requests that the back end has logged, which shows pages loaded
 * twice or a wrong cart item.
 */
import { expect, type Page } from '@playwright/test';

import { elsewhere, scrollTo, sentBy, signIn, test } from './members.ts';

/**
 * Waits for the heading, so callers can use the controls of the product sheet at once.
 */
async function openProduct(page: Page, name: string): Promise<void> {
  await page.getByRole('button', { name: `Buy ${name}` }).click();
  await expect(page.getByRole('heading', { name: 'Confirm Order' })).toBeVisible();
}

/**
 * The store that is followed in the first journey, and whose id the cart request must carry as
 * communityId in the second.
 */
const cornerSneakers = 20_001;

test('the posts of followed stores come page by page, and each page once, also after coming back', async ({
  page,
  request,
}) => {
  // The sign-in data is fetched before the subscription is posted below, so the number of followed
  // stores has to be given with the account.
  const member = await signIn(page, { memberInfo: { numOfSubscribedChannels: 1 } });
  const { memberID, post } = await elsewhere(request, member);
  await post('Member/SubscribeChannel', { channelID: cornerSneakers, memberID });
  const timeline = 'GET Marketplace/GetSubscribedTimeline/:memberID/:page/:typeID/:categoryID/:countryID/:pagesize';
  // The page number is the fourth part of the path: Marketplace/GetSubscribedTimeline/7/2/… gives
  // '2'.
  const pages = async () => (await sentBy(request, member.id, timeline)).map(({ path }) => path.split('/')[3]);

  await page.goto('/home_member');
  await page.getByRole('button', { name: 'Marketplace' }).click();
  await expect(page.getByRole('heading', { name: 'Live Commerce' })).toBeVisible();
  await page.getByRole('link', { name: 'Fashion' }).click();
  await expect(page).toHaveURL(/productcatalog\?_categoryId=1$/);
  // The member leaves and comes back before scrolling on, so a first page that is loaded again
  // would show up as a second '1'.
  await page.goBack();

  await scrollTo(page, page.getByText('Kids’ shoes special'));
  // The comparison covers order and repetition: '1', '1', '2' would fail just like a page that was
  // left out.
  await expect.poll(pages).toEqual(['1', '2', '3', '4', '5']);
});

test('a member walks through the catalogue, chooses colour, size and quantity, and fills the cart', async ({
  page,
  request,
}) => {
  const member = await signIn(page);
  await page.goto('/productcatalog?_categoryId=0');
  await page.getByRole('button', { name: 'Beauty' }).click();
  await expect(page.getByRole('link', { name: 'Perfume' })).toBeVisible();
  await page.getByRole('button', { name: 'Fashion' }).click();
  await page.getByRole('link', { name: 'Sneakers' }).click();

  await openProduct(page, 'Weekend Sneakers');
  const options = page.getByRole('group', { name: 'Options' }).getByRole('button');
  const sizes = page.getByRole('group', { name: 'Sizes' }).getByRole('button');
  await expect(options).toHaveCount(3);
  await expect(sizes).toHaveText(['39', '40', '41']);
  // Size 41 of the first option is sold out, so the button to buy has to go.
  await sizes.getByText('41').click();
  await expect(page.getByText('Out of Stock')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Buy Now' })).toBeHidden();

  // The second option exists in size 40 alone, so the choice of 41 can't be kept.
  await options.nth(1).click();
  await expect(sizes).toHaveText(['40']);
  await page.getByRole('button', { name: 'One more' }).click();
  // The total is for two pieces at 7420 each. Two is also the limit here, so the button for more
  // is disabled.
  await expect(page.getByText('Total: Rs. 14840')).toBeVisible();
  await expect(page.getByRole('button', { name: 'One more' })).toBeDisabled();

  // Going back to the first option must also reset price and quantity: the request below has 7400
  // and 1, not 7420 and 2.
  await options.first().click();
  await page.getByRole('button', { name: 'Add To Cart' }).click();
  await expect(page.getByText('Item(s) has been added successfully to your cart.')).toBeVisible();
  await page.getByRole('button', { name: 'Continue Shopping' }).click();
  // The array has to match in length, so the item was added exactly once. Fields that are not
  // named here may have any value.
  expect(await sentBy(request, member.id, 'POST Member/AddCartItem')).toMatchObject([
    {
      body: {
        member_comment: ' ',
        memberCart: { unit_price: 7400, quantity: 1, live_session_id: 0, status_id: 15, communityId: cornerSneakers },
      },
    },
  ]);
});

test('a product that comes twice stands in its first place with its new price', async ({ page }) => {
  await signIn(page);
  await page.goto('/products-explorer');
  const cards = page.locator('app-product-card');
  // Counting starts at zero, so this is the second card.
  await expect(cards.nth(1)).toContainText('Rs. 6500');
  await scrollTo(page, page.getByText('Gift box: Trail Runner'));
  // Scrolls far enough to reach the top again from any depth, because the position among the drawn
  // cards only means the same there.
  await page.mouse.wheel(0, -50_000);
  await expect(cards.nth(1)).toContainText('Rs. 6450');

  await page.getByRole('button', { name: 'Filters' }).click();
  await page.getByRole('button', { name: 'Choose Category' }).press('Enter');
  await page.getByRole('radio', { name: 'Pets' }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('heading', { name: 'Pets' })).toBeVisible();
  // An array with one pattern also demands that a single card is left.
  await expect(cards).toHaveText([/Dog Bowl/]);
});

test('a member asks the store about a product', async ({ page }) => {
  const { userName } = await signIn(page);
  // The user name makes the question unique among those that other journeys have asked about the
  // product.
  const question = `How much water does it hold, asks ${userName}`;
  await page.goto('/products-explorer?_categoryId=33');
  await openProduct(page, 'Watering Can');
  await page.getByRole('button', { name: 'Ask a Question' }).click();
  const field = page.getByRole('textbox', { name: 'Enter your question(s) here' });
  await field.fill(question);
  await page.getByRole('button', { name: 'Send' }).click();
  // Until the field is empty, the text would be found there.
  await expect(field).toHaveValue('');
  await expect(page.getByText(question)).toBeVisible();
});
