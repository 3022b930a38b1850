/*
 * Drives a browser through what a member does with communities: asking to join, leaving, joining
 * from a long list, switching tabs and muting. The tests act through the page, and use the request
 * fixture for what happens outside it, such as an approval, a refused answer or a look at what was
 * sent. Each test signs in a member of its own through the helpers of members.ts, before any other
 * step. The ids at the top go through openChannel, which puts them into the address in Base64, so
 * 20026 becomes MjAwMjY=.
 */
import { expect, type Page } from '@playwright/test';

import { disturb, elsewhere, sentBy, signIn, test } from './members.ts';

/** Opens a community by the link that members share. */
const openChannel = (page: Page, id: number) => page.goto(`/community/${btoa(String(id))}`);
const pixelPlayers = 20026;
const cooking = 20009;
const laughLines = 20019;

test('a member asks to join, is approved and leaves, and all screens know', async ({ page, request }) => {
  const member = await signIn(page);
  const { memberID } = await elsewhere(request, member);
  await openChannel(page, pixelPlayers);
  // The number is read from the page, so the test holds for any size of community. parseInt needs
  // it at the start: "12 | Post 0" gives 12, but "Member 12 | Post 0", as the list of own channels
  // writes it, would give NaN.
  const others = parseInt(await page.getByText('| Post 0').innerText());
  // Two quick clicks stand for an impatient member. The check at the end of the test expects a
  // single request from them.
  await page.getByRole('button', { name: 'Join Community' }).dblclick();
  await expect(page.getByRole('button', { name: 'Pending Approval' })).toBeVisible();
  // The asking member is counted at once, before the approval.
  await expect(page.getByText(`${others + 1} | Post 0`)).toBeVisible();

  // The id of a request to join is built from the channel and memberID. That is the value from
  // elsewhere, not the member.id by which sentBy finds requests.
  const id = `request-${pixelPlayers}-${memberID}`;
  await request.post('/stand-in/approvals', { data: { id, isApproved: true } });
  // The approval was given behind the page's back, so the list is loaded only after it.
  await page.goto('/my_channels?communityId=1');
  await expect(page.getByText(`Member ${others + 1} | Post 0`)).toBeVisible();
  await page.getByRole('button', { name: 'Pixel Players' }).click();
  const leave = page.getByRole('button', { name: 'Leave Community' });
  // Waits for the button and proves that there is just one, before it is clicked.
  await expect(leave).toHaveCount(1);
  await leave.click();
  await expect(page.getByText(`${others} | Post 0`)).toBeVisible();

  // The list was left before the member count fell. It must show the lower number on return, and
  // offer to join again.
  await page.goBack();
  await expect(page.getByText(`Member ${others} | Post 0`)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Join Community' })).toHaveCount(1);
  // Covers the whole test: neither the second click nor the approval nor the leaving may have sent
  // this operation again.
  expect(await sentBy(request, member.id, 'POST Member/SubscribeChannel')).toHaveLength(1);
});

test('who joins communities from a list keeps them in sight, and still finds all others', async ({ page }) => {
  await signIn(page);
  await page.goto('/channel_details?type=1');
  const leave = page.getByRole('button', { name: 'Leave Community' });
  // A joined community changes its button, so first() means another community in each round.
  // Waiting for the count to reach 1, 2 and 3 keeps a click from coming before the list has
  // changed.
  for (const count of [1, 2, 3]) {
    await page.getByRole('button', { name: 'Join Community' }).first().click();
    await expect(leave).toHaveCount(count);
  }
  // This channel was the first on the third page. Three channels have gone from the first page, so it has moved up to the second.
  await page.mouse.move(200, 600);
  // The wheel acts on what is under the mouse, hence the move before it. toPass repeats the whole
  // block, so the list goes on by 150 pixels and gets half a second each time until the channel is
  // in the page.
  await expect(async () => {
    await page.mouse.wheel(0, 150);
    await expect(page.getByText('Balcony Gardeners')).toBeVisible({ timeout: 500 });
  }).toPass();
});

test('each tab has its own posts, and what the member mutes goes', async ({ page, request }) => {
  const { id: accountID } = await signIn(page);
  await openChannel(page, cooking);
  const video = page.getByRole('heading', { name: 'One-pot biryani in 30 minutes' });
  const muteVideo = async (choice: string) => {
    // The card is found by the heading inside it, so that the Options button belongs to this post
    // and to no other.
    const card = page.getByRole('article').filter({ has: video });
    await card.getByRole('button', { name: 'Options' }).click();
    // Without exact, the name would also match longer ones such as "Mute this post".
    await page.getByRole('button', { name: 'Mute', exact: true }).click();
    await page.getByRole('button', { name: choice }).click();
    await page.getByRole('button', { name: 'Others' }).click();
    await page.getByRole('button', { name: 'Close' }).click();
  };
  await expect(video).toBeVisible();

  const operation = 'GET Channel/GetChannelPostsByType/:channelID/:type/:memberID/:communityTypeID/:pageNumber';
  // Must be set before the tab is opened. It is used up by that one request, which is why the
  // second visit to EVENTS gets its posts.
  await disturb(request, accountID, operation, 'refuse');
  await page.getByRole('button', { name: 'EVENTS' }).click();
  // The posts of the tab before are gone.
  await expect(page.getByText('Nothing has been posted from your selected community yet.')).toBeVisible();
  // Leaving the tab and coming back makes it ask for its posts again.
  await page.getByRole('button', { name: 'ALL', exact: true }).click();
  await page.getByRole('button', { name: 'EVENTS' }).click();
  await expect(page.getByRole('heading', { name: 'Live cook-along: three curries' })).toBeVisible();
  await expect(video).toBeHidden();

  await page.getByRole('button', { name: 'ALL', exact: true }).click();
  await muteVideo('Mute this post');
  await expect(video).toBeHidden();
  // Another post of the channel is still there, so only the chosen one was muted and not its
  // source.
  await expect(page.getByRole('heading', { name: 'What’s for dinner?' })).toBeVisible();
});

test('who has muted a channel reads so on its page, and can see it again', async ({ page }) => {
  await signIn(page);
  await openChannel(page, laughLines);
  await page.getByRole('article').getByRole('button', { name: 'Options' }).last().click();
  await page.getByRole('button', { name: 'Mute', exact: true }).click();
  await page.getByRole('button', { name: 'Mute all from Laugh Lines' }).click();
  await page.getByRole('button', { name: 'Others' }).click();
  await page.getByRole('button', { name: 'Close' }).click();
  // A muted channel shows no tabs, so the missing ABOUT button is the sign that the muting has
  // worked.
  await expect(page.getByRole('button', { name: 'ABOUT' })).toBeHidden();

  await page.getByRole('button', { name: 'Unblocked' }).click();
  // Posts and channel are muted separately. Freeing the posts leaves the channel muted, and a
  // second button is needed for that.
  await page.getByRole('button', { name: 'Unmute all posts from Laugh Lines' }).click();
  await expect(page.getByText('but Laugh Lines itself still is')).toBeVisible();
  await page.getByRole('button', { name: 'Unmute this Laugh Lines' }).click();
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'ABOUT' }).click();
  // Waiting for this link first gives the next check its meaning: before the links are drawn, a
  // missing Facebook button would prove nothing.
  await expect(page.getByRole('button', { name: 'Twitter' })).toBeVisible();
  // Its owner has entered a script as the address.
  await expect(page.getByRole('button', { name: 'Facebook' })).toBeHidden();
});
