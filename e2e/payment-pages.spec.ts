import { expect, type Page } from '@playwright/test';

import {
  addAddress,
  addMember,
  elsewhere,
  expectSignedIn,
  fillCart,
  openOnPhone,
  payByCard,
  sentBy,
  signIn,
  test,
} from './members.ts';

const BACKPACK = 300_007;
const SPEAKER = 300_010;
const HANDBAG = 300_008;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Opens a payment page as the app would, with a fresh token. */
async function openPage(page: Page, name: string, userName: string): Promise<void> {
  await page.goto(`/stand-in/payment-page?${new URLSearchParams({ page: name, user: userName })}`);
}

const payments = (page: Page, accountID: number) => sentBy(page.request, accountID, 'POST Member/MakePayment');

test('what is ticked on an iPhone is paid in its browser, where a used link opens nothing', async ({
  page,
  browser,
}) => {
  const member = await signIn(page);
  await fillCart(page.request, member, [BACKPACK, SPEAKER, HANDBAG]);
  await openOnPhone(page, '/member-cart-ios?member_id=0&live_session_id=0', 'ios');
  await addAddress(page);
  // This store has two parts in the cart, and only one is chosen.
  await page.getByRole('checkbox', { name: 'Corner Sneakers' }).first().check();
  await button(page, 'Proceed to Checkout').tap();
  const link = () =>
    page.evaluate(() => window.phone.calls.find(({ name }) => name === 'openOutside')?.arguments[0] as string);
  await expect.poll(link).toContain('token=');

  const safari = await browser.newPage({ hasTouch: true });
  // Another origin, so that the page shares no storage with the app.
  const address = (await link()).replace('127.0.0.1', 'localhost');
  await safari.goto(address);
  await safari.getByRole('radio', { name: 'Easypaisa' }).tap();
  await expect(safari.getByText('Rs. 5750')).toBeVisible();
  await expect(safari.getByText('7 Garden Lane')).toBeVisible();
  await button(safari, 'Next').tap();
  await safari.getByRole('textbox', { name: 'Easypaisa Number' }).fill('03000000000');
  await button(safari, 'Pay Now').tap();
  await button(safari, 'Yes').tap();
  await button(safari, 'Retry').tap();
  await safari.getByRole('textbox', { name: 'Easypaisa Number' }).fill('03001112222');
  await button(safari, 'Pay Now').tap();
  await button(safari, 'Yes').tap();
  await expect(safari.getByText('Your order has been placed successfully.')).toBeVisible();
  expect((await payments(page, member.id)).at(-1)).toMatchObject({
    body: {
      paymentType: 'CartPurchase',
      Amount: '5750',
      marketPlacePayment: { paymentSource: 'IOS', purchase_orders: [{ purchase_order_items: [{}] }] },
    },
  });

  const alert = safari.waitForEvent('dialog');
  await safari.reload({ waitUntil: 'commit' });
  expect((await alert).message()).toBe('This link is not valid any more.');
  await (await alert).accept();
  await expect(safari.getByText('Each link opens once.')).toBeVisible();
  await safari.close();
});

test('a refused card says why, and the next one pays the donation', async ({ page }) => {
  const member = await addMember(page.request);
  await openPage(page, 'A donation for a picture', member.userName);
  await page.getByRole('button', { name: 'Donate Rs. 250' }).tap();
  await page.getByRole('radio', { name: 'Pay using your debit card' }).tap();
  await button(page, 'Next').tap();
  await payByCard(page, member.emailAddress);
  await expect(page.getByText("You've paid Rs. 250")).toBeVisible();
  expect((await payments(page, member.id)).at(-1)).toMatchObject({
    body: { paymentSource: 'IOS', amount: 250, creditCard: { cvv: '012', isTest: true } },
  });
});

test('a link with the token of another member pays nothing, whoever is signed in', async ({ page }) => {
  const [other] = await Promise.all([addMember(page.request), signIn(page)]);
  const params = { page: 'A video', user: other.userName };
  const reply = await page.request.get('/stand-in/payment-page', { params, maxRedirects: 0 });
  const address = (reply.headers()['location'] ?? '').replace(/\/\d+(\/\d+\?)/, '/5001$1');
  await page.goto(address);
  await expect(page.getByText('This link is not valid any more.')).toBeVisible();
  await expect(page.getByText('Select a payment method')).toBeHidden();
});

test('a link signs its member in for the page alone', async ({ page, browser }) => {
  const { userName } = await addMember(page.request);
  const empty = await browser.newPage();
  await openPage(empty, 'Tickets', userName);
  await expect(empty.getByText('Number Of Tickets:')).toBeVisible();
  await empty.goto('/ewallet');
  await expect(empty).toHaveURL('/login');
  await empty.close();

  const own = await signIn(page);
  await openPage(page, 'Tickets', userName);
  await expect(page.getByText(`(${userName}). You are signed in as`)).toBeVisible();
  await button(page, 'Continue').tap();
  await expect(page.getByText('Number Of Tickets:')).toBeVisible();
  await page.goto('/ewallet');
  await expect(page.getByRole('heading', { name: 'Lumavo eWallet' })).toBeVisible();
  await expectSignedIn(page, own.userName);
});

test('a browser that denies storage can pay, and no other page sells the same video again', async ({ page }) => {
  await page.addInitScript(() => {
    const denied = {
      get: () => {
        throw new DOMException('Denied', 'SecurityError');
      },
      configurable: true,
    };
    Object.defineProperties(window, { localStorage: denied, sessionStorage: denied });
  });
  const { userName } = await addMember(page.request);
  const second = await page.context().newPage();
  await openPage(page, 'A video', userName);
  await page.getByRole('radio', { name: 'JazzCash' }).tap();
  await page.getByRole('textbox', { name: 'JazzCash ID/Number' }).fill('0300 1234567');
  await openPage(second, 'A video', userName);
  await second.getByRole('radio', { name: 'Pay using your debit card' }).tap();
  await button(page, 'Send Payment Request').tap();
  await expect(page.getByText("You've requested this video for Rs. 170")).toBeVisible();

  const alert = second.waitForEvent('dialog');
  const next = button(second, 'Next').tap();
  expect((await alert).message()).toBe('You have bought this video already.');
  await (await alert).accept();
  await next;
});

test('the way back through the history opens no used link', async ({ page }) => {
  const { userName } = await addMember(page.request);
  await openPage(page, 'Tickets', userName);
  await expect(page.getByText('Number Of Tickets:')).toBeVisible();
  await page.goBack();
  await page.goForward();
  await expect(page.getByText('This link is not valid any more.')).toBeVisible();
});

test('a donation that is paid by hand names an account, also for a live session', async ({ page }) => {
  const { id, userName } = await addMember(page.request);
  await openPage(page, 'A donation for a live session', userName);
  await page.getByRole('button', { name: 'Donate Rs. 250' }).tap();
  await page.getByRole('radio', { name: 'Cash on delivery' }).tap();
  await page.getByRole('textbox', { name: 'Cash on delivery ID/Number' }).fill('0300 1234567');
  await button(page, 'Submit').tap();
  await expect(page.getByText('Your donation: Rs. 250')).toBeVisible();
  expect(await sentBy(page.request, id, 'POST Member/SaveDonationInfo')).toMatchObject([
    { body: { payment_service_customer_id: '0300 1234567', amount: 250 } },
  ]);
});

test('the room of a live sale hears of what was bought at once on a page', async ({ page }) => {
  const member = await addMember(page.request);
  const { memberID, post } = await elsewhere(page.request, member);
  const address = { memberID, addressLine1: '7 Garden Lane', countryID: 167, cityID: 1, isActive: true };
  await post('Member/ManageShippingAddress', address);
  await openPage(page, 'A purchase at once in a live sale', member.userName);
  await page.getByRole('radio', { name: 'Cash on delivery' }).tap();
  await button(page, 'Proceed').tap();
  await expect(page.getByText('has been placed successfully.')).toBeVisible();
  const room = new URL(page.url()).searchParams.get('live_session_id') ?? '';
  const heard = async () => {
    const state = await page.request.get('/stand-in/desk/state', { params: { room } });
    const { messages } = (await state.json()) as { messages: { socket_user_id: string; event: string }[] };
    const own = messages.filter(({ socket_user_id }) => socket_user_id === String(member.id));
    return own.map(({ event }) => event).filter((event) => event !== 'join');
  };
  await expect.poll(heard).toEqual(['changeQuantity', 'buy']);
});
