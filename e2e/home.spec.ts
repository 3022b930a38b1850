/*
 * Checks the home and community timelines: endless scrolling, filters, the member's country, what
 * is kept between screens and what is wiped at the end of a session. What the page shows is
 * compared with what it asked for, which lastAsked reads from the log of requests. Because
 * requests and drawing take their time, such checks poll until the expected value comes. Settings
 * such as the region or bonus vouchers are given to the member at sign-in, before the first page
 * is opened.
 */
import { type APIRequestContext, expect } from '@playwright/test';

import { addMember, sendSignIn, sentBy, signIn, test } from './members.ts';

/**
 * lastAsked depends on the order of these segments: page, type and category come fourth to sixth
 * in both timelines.
 */
const homeTimeline = 'GET Home/GetTimeLine/:memberID/:page/:type/:categoryID/:countryID/:pagesize';
const communityTimeline = 'GET Community/GetTimeline/:memberID/:page/:type/:categoryID/:countryID';

/** The last request for a timeline: its page, kind and category. */
async function lastAsked(request: APIRequestContext, operation: string, accountID: number): Promise<string> {
  // The path "Home/GetTimeLine/42/1/Video/0/233/10" becomes "1 Video 0". Before the first request
  // the result is an empty string, so a poll simply goes on.
  const log = await sentBy(request, accountID, operation);
  return log.at(-1)?.path.split('/').slice(3, 6).join(' ') ?? '';
}

test('the home timeline is endless, narrowed by chips, and as it was for members who come back', async ({
  page,
  request,
}) => {
  // With a region already set, the country need not be found out during this test.
  const member = await signIn(page, { memberInfo: { regionID: 233 } });
  const asked = () => lastAsked(request, homeTimeline, member.id);
  await page.goto('/home_member');
  await expect(page.getByRole('button', { name: 'Advert' })).toBeVisible();
  await expect(page.getByText('Live Now').first()).toBeVisible();
  await expect(page.getByText('Trending')).toBeVisible();

  await page.mouse.move(200, 600);
  // Scrolls until page 3 or a later one was asked for. How many turns of the wheel this takes
  // depends on the speed of loading, so the block is repeated.
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    expect(await asked()).toMatch(/^[3-9] All 0$/);
  }).toPass();
  // A short way up brings the Communities button into view. This must happen before the places are
  // measured, as it moves the cards.
  await page.mouse.wheel(0, -300);
  await expect(page.getByRole('button', { name: 'Communities' })).toBeInViewport();
  const cards = page.locator('app-home-v2 app-timeline-card');
  // Rounded to whole pixels, so that fractions do not make equal places differ.
  const places = () => cards.evaluateAll((all) => all.map((card) => Math.round(card.getBoundingClientRect().top)));
  const before = await places();
  await page.getByRole('button', { name: 'Communities' }).click();
  await page.getByRole('button', { name: 'Home', exact: true }).click();
  // Coming back asks for the first page again. Only when that request is out are the places
  // compared, and the cards must still stand where they stood.
  await expect.poll(asked).toBe('1 All 0');
  await expect.poll(places).toEqual(before);

  await page.getByRole('button', { name: 'Videos' }).click();
  await expect.poll(asked).toBe('1 Video 0');
  await expect(page.getByText('One-pot biryani in 30 minutes')).toBeVisible();
  await expect(page.getByText('Lumavo Live')).toBeHidden();

  // Videos changes the type, while Music changes the category: the type goes back to All and the
  // category becomes 9.
  await page.getByRole('button', { name: 'Music' }).click();
  await expect.poll(asked).toBe('1 All 9');
});

test('a member whose country is still to be found out gets its posts and banners', async ({ page, request }) => {
  // Region 0 stands for a country that is not known yet.
  const { id } = await signIn(page, { memberInfo: { regionID: 0 } });
  await page.goto('/home_member');
  const lastPath = async (operation: string) => (await sentBy(request, id, operation)).at(-1)?.path;
  // Only the latest request counts, so an earlier one with another region does no harm.
  await expect.poll(() => lastPath(homeTimeline)).toContain('/167/');
  await expect.poll(() => lastPath('GET Reward/GetLumavoBanners/:regionID/:place/:memberID')).toContain('/167/');
});

test('the country is also found out for a member who has just signed in', async ({ page, request }) => {
  // The account is only created here and signed in through the form. The app is thus already
  // running when the member without a country appears.
  const { id, userName, password } = await addMember(request, { memberInfo: { regionID: 0 } });
  await page.goto('/login');
  await sendSignIn(page, userName, password);
  await expect.poll(async () => (await sentBy(request, id, homeTimeline)).at(-1)?.path).toContain('/167/');
});

test('the communities show what a member has joined, and nothing of it to the next one', async ({ page, request }) => {
  const member = await signIn(page);
  await page.goto('/home_member');
  await page.getByRole('button', { name: 'Communities' }).click();
  await page.getByRole('button', { name: 'Find Communities' }).click();
  // The search must leave one community, since a click fails when its locator matches several
  // buttons.
  await page.getByRole('searchbox').fill('saima');
  await page.getByRole('button', { name: 'Join Community' }).click();
  await expect(page.getByRole('button', { name: 'Leave Community' })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();

  const posts = page.locator('app-community-new-timeline app-post-card');
  // An empty list would pass the next check as well, so a first post is awaited.
  await expect(posts.first()).toBeVisible();
  await expect(posts.filter({ hasNotText: 'Cooking with Saima' })).toHaveCount(0);

  const asked = () => lastAsked(request, communityTimeline, member.id);
  const chips = page.getByRole('group', { name: 'Categories' });
  await chips.getByRole('button', { name: 'Announcement' }).click();
  await expect.poll(asked).toBe('1 Announcement 0');
  await chips.getByRole('button', { name: 'Vlogs' }).click();
  // The type stays when a category is added: Announcement is kept and 13 joins it.
  await expect.poll(asked).toBe('1 Announcement 13');
  await chips.getByRole('button', { name: 'All' }).click();
  await expect(posts.first()).toBeVisible();

  const kept = () => page.evaluate(() => sessionStorage.getItem('timelineData_Community'));
  // Shows that something was kept at all. Otherwise the null after logging out would prove
  // nothing.
  expect(await kept()).toContain('Cooking with Saima');
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  await page.getByRole('button', { name: 'Log Out' }).click();
  await expect(page).toHaveURL(/login/);
  // sessionStorage lasts as long as the tab, so it outlives the logout unless the app removes the
  // entry. The next member in this tab would then see these posts.
  expect(await kept()).toBeNull();
});

test('a bonus voucher is announced wherever the member is, until it was seen', async ({ page }) => {
  const image = '/stand-in/media/adverts/banner-new-season.jpg';
  const vouchers = [9101, 9102].map((id) => ({ id, voucher_type_id: 1, image }));
  await signIn(page, { memberInfo: { bonusVouchers: vouchers } });
  // The first posts only arrive when the member has opened another screen.
  const left = page.waitForURL(/community/);
  // Holds each timeline request until the address contains "community". The wait above is started
  // but not awaited, since it can only end after the click below.
  await page.route(/Home\/GetTimeLine/, (route) => left.then(() => route.continue()));
  await page.goto('/home_member');
  await page.getByRole('button', { name: 'Communities' }).click();

  const notice = page.getByRole('dialog', { name: 'Congratulation' });
  await expect(notice).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(notice).toBeHidden();
  // The pattern needs 9102 and forbids 9101 anywhere: only the voucher that was seen leaves the
  // stored member, and the other is still to be announced.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('currentUser'))).toMatch(/^(?!.*9101).*9102/);
});
