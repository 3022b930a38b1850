import { expect, type Page } from '@playwright/test';

import { host, openOnPhone, ownRegion, signIn, startShow, test } from './members.ts';

const option = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const said = (page: Page, text: string) => page.getByRole('log').getByText(text);

const chatIsThere = (page: Page) => expect(page.getByText(/^Comments \(/)).toBeVisible();

test('two members play a question, and find what comes next when the show is over, also after an episode', async ({
  page,
  browser,
  request,
}) => {
  const { room, memberInfo } = await startShow(request);
  const other = await browser.newPage();
  const { id } = await signIn(page, { firstName: 'Amina', memberInfo });
  await signIn(other, { firstName: 'Bilal', memberInfo });
  await Promise.all([page.goto('/live-quiz-contest?c=11'), other.goto('/game-show-v2')]);
  await chatIsThere(page);
  await chatIsThere(other);

  await host(request, 'ask', { room, question: 1 });
  await option(page, 'C 11').click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Your answer has been submitted')).toBeVisible();
  await expect(option(page, 'A 9')).toBeDisabled();

  await host(request, 'announce', { room, winner: id });
  await expect(page.getByText('You are the Winner')).toBeVisible();
  await expect(other.getByText('Amina Khan is winner.')).toBeVisible();
  await expect(said(other, 'Answer: 11')).toBeVisible();

  await host(request, 'disconnect', { room });
  await host(request, 'ask', { room, question: 2 });
  await expect(option(page, 'B Lentils')).toBeVisible();

  await host(request, 'endShow', { room });
  for (const member of [page, other]) {
    await expect(member.getByText('Tazomi live game show has been ended.')).toBeVisible();
    await expect(member.getByText('You are the Winner')).toBeHidden();
  }
  await page
    .getByRole('button', { name: /Play the episode/ })
    .first()
    .click();
  await expect(said(page, 'Answer: 11')).toBeVisible();
  await other.close();

  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL('/home_member');
  await host(request, 'startShow', { title: 'The next show', ...memberInfo });
  await page.goBack();
  await expect(page.getByRole('textbox', { name: 'Write something to comment' })).toBeVisible();
  expect(await said(page, 'Answer: 11').isVisible()).toBe(false);
});

test('the message about the start of a show opens it, but not after its end', async ({ page, request }) => {
  const memberInfo = ownRegion();
  await signIn(page, { memberInfo });
  await openOnPhone(page, '/live-quiz-contest?c=11');
  await expect(page.getByText('Time left for program to start')).toBeVisible();

  const { session_id: room } = await host(request, 'startShow', { title: 'A show of our own', ...memberInfo });
  const tapPush = () => page.evaluate(() => window.phone.tapPush({ action_url: '/live-quiz-contest' }));
  const answer = page.waitForResponse(/GetActiveGameShow/);
  await tapPush();
  await chatIsThere(page);

  // The back end may still say for a while that the show is on.
  const active = await (await answer).text();
  await page.route(/GetActiveGameShow/, (route) => route.fulfill({ body: active, contentType: 'application/json' }));
  await host(request, 'endShow', { room });
  await expect(page.getByText('Time left for program to start')).toBeVisible();
  // The app asks for the next show only if none is on.
  await Promise.all([page.waitForResponse(/GetUpcomingGameShow/), tapPush()]);
});

test('who comes late to the quiz for iPhones finds the open question, but no winner of before', async ({
  page,
  request,
}) => {
  const { room, memberInfo } = await startShow(request);
  await host(request, 'stream', { room, offer: 'webrtc' });
  await host(request, 'announce', { room, winner: 'other' });
  await host(request, 'ask', { room, question: 2 });
  await signIn(page, { memberInfo });
  await page.goto('/live-quiz-contest-ios');

  await option(page, 'B Lentils').click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Your answer has been submitted')).toBeVisible();
  await expect(page.getByText('is winner.')).toBeHidden();

  await page.reload();
  await expect(option(page, 'B Lentils')).toHaveAttribute('aria-pressed', 'true');

  await host(request, 'announce', { room, winner: 'other' });
  await expect(page.getByText('Sana Malik is winner.')).toBeVisible();
  await host(request, 'endShow', { room });
  await expect(page.getByText('Time left for program to start')).toBeVisible();
});

test('who waits for the next show is there when its host comes, also by a link to one that is gone', async ({
  page,
  request,
}) => {
  const memberInfo = ownRegion();
  await host(request, 'announceShow', { title: 'A show to come', seconds: 3600, ...memberInfo });
  await signIn(page, { memberInfo });
  await page.clock.install();
  await page.goto('/live-quiz-contest?liveSessionID=gone&actual_recording_file_url=gone');
  await expect(page.getByText('Time left for program to start')).toBeVisible();
  await page.clock.fastForward('01:00:00');
  await host(request, 'startShow', { title: 'A show to come', ...memberInfo });
  await chatIsThere(page);
});
