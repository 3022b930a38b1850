/*
 * Checks the pages for watching community sessions, live and recorded. Two members share a live
 * session until one leaves and the host ends it. The recordings are opened by a link whose
 * liveSessionID decides what is shown, including one that doesn't exist and one whose video can't
 * be loaded at first.
 */
import { expect, type Page } from '@playwright/test';

import { failedRequests, host, signIn, test } from './members.ts';

const said = (page: Page, text: string) => page.getByRole('log').getByText(text);

test('members hear each other and the host, until one leaves and the session ends', async ({
  page,
  browser,
  request,
}) => {
  test.slow();
  const {
    id,
    session_id: room,
    community_id,
  } = await host(request, 'start', { channel: 'music', title: 'Open stage' });
  const address = `/live-community?liveSessionID=${room}&community_name=Sur&community_id=${community_id}&id=${id}`;
  const other = await browser.newPage();
  // The members join one after the other, so the first is already in the room when the second
  // arrives and must be told of it.
  for (const member of [page, other]) {
    await signIn(member, { firstName: member === page ? 'Amina' : 'Bilal' });
    await member.goto(address);
    await expect(member.getByText('Open stage')).toBeVisible();
  }
  await expect(said(page, 'Bilal Khan has joined.')).toBeVisible();

  // A phone call has stopped the video, which has no button to continue.
  const picture = page.locator('#video-player');
  await picture.evaluate((video: HTMLVideoElement) => video.pause());
  await page.getByRole('button', { name: 'Write your comments...' }).click();
  await expect(picture).toHaveJSProperty('paused', false);
  // The tags must appear as typed. If the chat took them for markup, the search for this literal
  // text would find nothing.
  await page.getByRole('textbox', { name: 'Write something to comment' }).fill('<b>Hello</b> from the roof');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(said(other, '<b>Hello</b> from the roof')).toBeVisible();
  // The writer's own log must not show the comment twice.
  await expect(said(page, '<b>Hello</b> from the roof')).toHaveCount(1);

  const requests: string[] = [];
  await other.getByRole('button', { name: 'Close' }).click();
  await expect(other).toHaveURL('/home_member');
  // Listening starts after the member has left, so requests that belong to leaving don't count.
  // The list is judged at the very end, which gives a forgotten timer or stream time to show
  // itself.
  other.on('request', (sent) => requests.push(sent.url()));
  // The label sits on an element beside the number, so the text is read from their parent.
  await expect(page.getByLabel('Viewers').locator('..')).toHaveText('1');

  await host(request, 'end', { room });
  await expect(page.getByText('Session has ended...')).toBeVisible();
  await page.getByRole('button', { name: 'Go Back' }).click();
  await expect(page).toHaveURL('/home_member');
  expect(requests.filter((url) => /media-server|UpdateSubscriberCount/.test(url))).toEqual([]);
  await other.close();
});

test('a link shows its own recording, whatever was watched before, and the chat that it had', async ({ page }) => {
  await signIn(page);
  // This runs before the app's own scripts and leaves another recording in the session storage.
  // The link has to win over it.
  await page.addInitScript(() => {
    sessionStorage['livedata'] = JSON.stringify({ post_id: 1, session_id: 'another', title: 'Watched before' });
  });
  await page.goto('/recordedlivecommunity?page=livetimeline&liveSessionID=stream-852001');
  await expect(page.getByText('Twenty minutes without a gym')).toBeVisible();
  await expect(page.getByText('Watched before')).toBeHidden();
  await expect(said(page, 'Greetings from Multan!')).toBeVisible();
  await page.getByRole('button', { name: 'Comments' }).click();
  // The chat is open at first, and the button closes it.
  await expect(said(page, 'Greetings from Multan!')).toBeHidden();
});

test('a recording that is gone says so', async ({ page }) => {
  await signIn(page);
  await page.goto('/recordedlivecommunity?liveSessionID=gone');
  await expect(page.getByText('This recording is not available.')).toBeVisible();
});

test.describe('without a network', () => {
  // An aborted video request is logged as an error, which would fail the journey. Inside this
  // group, the exception doesn't weaken the journeys above.
  test.use({ expectedErrors: failedRequests });

  test('a recording says that it can’t play, and is there as soon as it can', async ({ page }) => {
    await signIn(page);
    let isAway = true;
    // The handler reads isAway at each request, so changing the variable is enough to bring the
    // network back.
    await page.route('**/*.mp4', (route) => (isAway ? route.abort() : route.continue()));
    await page.goto('/recordedlivecommunity?page=livetimeline&liveSessionID=stream-852001');
    await expect(page.getByText("This video can't be played now.")).toBeVisible();
    isAway = false;
    // Nothing is tapped or reloaded in between: the page has to try again by itself.
    await expect(page.getByRole('slider', { name: 'Position' })).toBeVisible();
  });
});
