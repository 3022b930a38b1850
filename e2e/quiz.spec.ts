import { expect, type Page } from '@playwright/test';

import { host, signIn, test } from './members.ts';

const option = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const said = (page: Page, text: string) => page.getByRole('log').getByText(text);

/** The chat comes some seconds after the picture. */
const chatIsThere = (page: Page) => expect(page.getByText(/^Comments \(/)).toBeVisible({ timeout: 15_000 });

/** Each journey has a show in a region of its own. */
const startShow = (request: Parameters<typeof host>[0], regionID: number) =>
  host(request, 'startShow', { title: 'A show of our own', regionID });

test('two members play a question, and find what comes next when the show is over', async ({
  page,
  browser,
  request,
}) => {
  const { session_id: room } = await startShow(request, 9001);
  const other = await browser.newPage();
  const memberInfo = { regionID: 9001 };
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
  await expect(option(page, 'B Lentils')).toBeVisible({ timeout: 15_000 });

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
});

test('who comes late to the quiz for iPhones finds the open question, but no winner of before', async ({
  page,
  request,
}) => {
  const { session_id: room } = await startShow(request, 9002);
  await host(request, 'stream', { room, offer: 'webrtc' });
  await host(request, 'announce', { room, winner: 'other' });
  await host(request, 'ask', { room, question: 2 });
  await signIn(page, { memberInfo: { regionID: 9002 } });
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
