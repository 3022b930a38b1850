import { randomInt } from 'node:crypto';

import { type APIRequestContext, expect, type Locator, type Page, test as journey } from '@playwright/test';

import type { Disturbance, LoggedRequest } from '../dev-backend/control.ts';
import type {} from '../src/app/native/phone-controls.ts';

/** What the browser logs when a journey makes requests fail. */
export const failedRequests = /A request failed|Failed to load resource|Failed to fetch|network error/;

/**
 * A journey of a member. It fails when the app reports an error in the console. A journey that causes errors has to name them:
 * `test.use({ expectedErrors: failedRequests })`.
 */
export const test = journey.extend<{ expectedErrors: RegExp | undefined; quietConsole: undefined }>({
  expectedErrors: [undefined, { option: true }],
  quietConsole: [
    async ({ context, expectedErrors }, use) => {
      const errors: string[] = [];
      const report = (text: string) => {
        if (!expectedErrors?.test(text)) errors.push(text);
      };
      context.on('console', (message) => {
        if (message.type() === 'error') report(message.text());
      });
      context.on('weberror', (failure) => report(String(failure.error())));
      await use(undefined);
      expect(errors, 'errors in the console').toEqual([]);
    },
    { auto: true },
  ],
});

interface Member {
  id: number;
  userName: string;
  emailAddress: string;
  password: string;
}

/** Adds a new member, so that journeys don't disturb each other. */
export async function addMember(request: APIRequestContext, account: object = {}): Promise<Member> {
  const reply = await request.post('/stand-in/members', { data: account });
  return (await reply.json()) as Member;
}

/** What the back end answers when the member signs in. */
export async function credentials(request: APIRequestContext, { userName, password }: Member) {
  const reply = await request.post('/api/User/AuthenticatePublicV2', { data: { username: userName, password } });
  return (await reply.json()) as { status: string; data: object };
}

/** Sends requests for the member, as another device would. */
export async function elsewhere(request: APIRequestContext, member: Member) {
  const { data } = await credentials(request, member);
  const { token, memberInfo } = data as { token: string; memberInfo: { id: number } };
  const headers = { Authorization: `Bearer ${token}` };
  return {
    memberID: memberInfo.id,
    post: (path: string, body: object) => request.post(`/api/${path}`, { headers, data: body }),
    get: async <Row>(path: string) => {
      const reply = await request.get(`/api/${path}`, { headers });
      return ((await reply.json()) as { data: Row[] }).data;
    },
  };
}

/** Puts one of each product into the member's cart. */
export async function fillCart(request: APIRequestContext, member: Member, products: number[]): Promise<void> {
  const { memberID: member_id, post } = await elsewhere(request, member);
  for (const product_id of products) {
    await post('Member/AddCartItem', { member_id, memberCart: { product_id, quantity: 1 } });
  }
}

/** What the app has sent for the member with an operation, the oldest first. */
export async function sentBy(request: APIRequestContext, accountID: number, operation: string) {
  const log = await request.get('/stand-in/requests', { params: { accountID, operation } });
  return (await log.json()) as LoggedRequest[];
}

/** Disturbs the next reply of an operation to the member. */
export async function disturb(
  request: APIRequestContext,
  accountID: number,
  operation: string,
  effect: Disturbance['effect'],
  details: Pick<Disturbance, 'delay' | 'message' | 'times'> = {},
): Promise<void> {
  const data: Disturbance = { accountID, operation, effect, ...details };
  await request.post('/stand-in/disturbances', { data, failOnStatusCode: true });
}

/** Holds back all requests to these addresses, until the function that comes back is called. */
export async function hold(page: Page, addresses: string): Promise<() => void> {
  const held = Promise.withResolvers();
  await page.route(addresses, async (route) => {
    await held.promise;
    await route.continue();
  });
  return () => held.resolve(true);
}

/** The next payment is carried out, and its answer never comes. */
export async function payInTheDark(page: Page): Promise<void> {
  await page.route(
    '**/Member/MakePayment',
    async (route) => {
      await route.fetch();
    },
    { times: 1 },
  );
}

/** Scrolls until the target can be seen. Lists only draw the rows near the screen, and load more on the way. */
export async function scrollTo(page: Page, target: Locator): Promise<void> {
  await page.mouse.move(200, 600);
  await expect(async () => {
    if (!(await target.isVisible())) await page.mouse.wheel(0, 900);
    await target.scrollIntoViewIfNeeded({ timeout: 300 });
  }).toPass({ intervals: [0] });
}

/** Signs in a new member, for the next page that is opened. */
export async function signIn(page: Page, account: object = {}): Promise<Member> {
  const member = await addMember(page.request, account);
  const { status, data } = await credentials(page.request, member);
  const stored = { currentUser: JSON.stringify(data), is_account_confirmed: status === 'success' ? '1' : '0' };
  await page.addInitScript((items) => {
    // Only at the first load: after signing out, a reload must not sign the member in again.
    if (!sessionStorage['signedIn']) Object.assign(localStorage, items);
    sessionStorage['signedIn'] = 'once';
  }, stored);
  return member;
}

/** Opens the app on a simulated phone, which is then ready for the events of `window.phone`. */
export async function openOnPhone(page: Page, address: string, phone: 'android' | 'ios' = 'android'): Promise<void> {
  await page.goto(`${address}${address.includes('?') ? '&' : '?'}phone=${phone}&panel=off`);
  await page.waitForFunction(() => 'phone' in window && window.phone.calls.some(({ name }) => name === 'setStatusBar'));
}

/** Moves a finger from one place to the next, and lifts it. A page can only be swiped away once it has come in. */
export async function swipe(page: Page, ...places: number[]): Promise<void> {
  await expect(page.locator('.settling')).toHaveCount(0);
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 500 }] });
  const [start = 0, ...others] = places;
  await touch('touchStart', start);
  let last = start;
  for (const place of others) {
    for (let step = 1; step <= 10; step++) {
      await touch('touchMove', last + ((place - last) * step) / 10);
      // The page below has to be drawn before the finger is lifted.
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
    last = place;
  }
  await touch('touchEnd');
}

/** Writes a comment on the page of a post. */
export async function writeComment(page: Page, text: string): Promise<void> {
  await page.getByRole('button', { name: 'Write a comment' }).click();
  await page.getByRole('textbox', { name: 'Add a comment' }).fill(text);
  await page.getByRole('button', { name: 'Send' }).click();
  // For a moment, the field has the same text, so this looks in the list.
  await expect(page.getByRole('listitem').getByText(text)).toBeVisible();
}

/** The member comes back to the app after a look at another one. */
export async function lookAway(page: Page): Promise<void> {
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
}

/** Fills in the form that is open, and sends it. */
export async function sendSignIn(page: Page, userName: string, password: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Username' }).fill(userName);
  await page.getByRole('textbox', { name: 'Password' }).fill(password);
  await page.getByRole('button', { name: 'Sign In' }).click();
}

/** Waits until the app has stored the member and left the form. */
export async function expectSignedIn(page: Page, userName: string): Promise<void> {
  await expect.poll(() => page.evaluate(() => localStorage.getItem('currentUser'))).toContain(`"${userName}"`);
  await expect(page).not.toHaveURL(/login|signup/);
}

/** Adds the first address to a cart. Country, state and city are those of the device, and filled in already. */
export async function addAddress(page: Page): Promise<void> {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Add Address').tap();
  await page.getByRole('textbox', { name: 'Address Name' }).fill('Home');
  await page.getByRole('textbox', { name: 'Contact Number' }).fill('0300 1234567');
  await page.getByRole('textbox', { name: 'Address 1' }).fill('7 Garden Lane');
  await expect(button('City, Lahore')).toBeVisible();
  await button('Add').tap();
  await expect(page.getByText('Lahore, Punjab')).toBeVisible();
}

/** Adds a card whose number the bank declines, corrects it and pays. */
export async function payByCard(page: Page, emailAddress: string): Promise<void> {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const number = page.getByRole('textbox', { name: 'Card Number' });
  await button('Add new card').tap();
  await number.fill('4111111111110002');
  await page.getByRole('textbox', { name: 'Expiration', exact: true }).fill('03');
  await page.getByRole('textbox', { name: 'Expiration year' }).fill('2031');
  await page.getByRole('textbox', { name: 'CVV' }).fill('012');
  await button('Pay Now').tap();
  await verifyCard(page, emailAddress, 1);
  await expect(page.getByText('Your bank has declined the card.')).toBeVisible();
  await number.fill('4111 1111 1111 1111');
  await button('Pay Now').tap();
  await verifyCard(page, emailAddress, 2);
}

/** Types the code that was sent to verify a card. `nth` tells which one, if there were several. */
async function verifyCard(page: Page, emailAddress: string, nth: number): Promise<void> {
  const letters = async () => {
    const reply = await page.request.get('/stand-in/letters', { params: { to: emailAddress } });
    return (await reply.json()) as { code: string }[];
  };
  await expect.poll(async () => (await letters()).length).toBe(nth);
  const [latest] = await letters();
  await page.getByRole('textbox', { name: 'Input 1 of 4' }).pressSequentially(latest?.code ?? '');
  await page.getByRole('checkbox', { name: 'By pressing submit' }).check();
  await page.getByRole('button', { name: 'Submit' }).tap();
  // The dialog keeps the focus until it is closed.
  await expect(page.getByRole('dialog', { name: 'Card Verification' })).toBeHidden();
}

/** Does what the host of a live session can do at the desk. */
export async function host(request: APIRequestContext, action: string, data: object) {
  const reply = await request.post(`/stand-in/desk/${action}`, { data });
  return (await reply.json()) as { id: number; session_id: string; community_id: number };
}

/** A region for one quiz show, which no other journey uses. */
export const ownRegion = () => ({ regionID: randomInt(1000, 1_000_000_000) });

export async function startShow(request: APIRequestContext) {
  const memberInfo = ownRegion();
  const { session_id: room } = await host(request, 'startShow', { title: 'A show of our own', ...memberInfo });
  return { room, memberInfo };
}
