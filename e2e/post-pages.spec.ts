import { expect } from '@playwright/test';

import { failedRequests, hold, scrollTo, signIn, test, writeComment } from './members.ts';

test('what a member does on the page of a video shows on its card', async ({ page }) => {
  const { userName } = await signIn(page);
  await page.goto('/home_member');
  const card = page.getByRole('article').filter({ hasText: 'One-pot biryani in 30 minutes' });
  const comments = card.getByRole('button', { name: 'comments' });
  const count = async () => Number(await comments.textContent());
  const before = await count();
  await card.getByRole('button', { name: 'Play One-pot biryani' }).click();

  await expect(page.getByText('Playing Video')).toBeVisible();
  const like = page.getByRole('button', { name: 'Like', exact: true });
  // While the timeline is still there, its cards have such a button, too.
  await expect(like).toHaveCount(1);
  await like.click();
  await writeComment(page, `Delicious, says ${userName}`);
  await page.goBack();
  await expect(page.getByRole('slider', { name: 'Position' })).toBeHidden();
  await expect(card.getByRole('button', { name: 'Like' })).toHaveAttribute('aria-pressed', 'true');
  await expect.poll(count).toBeGreaterThan(before);
});

test('what is typed while a comment is on its way stays, and the card counts the one that was sent', async ({
  page,
}) => {
  const { userName } = await signIn(page);
  const [first, second] = [`First, says ${userName}`, `Second, says ${userName}`];
  await page.goto('/home_member');
  const card = page.getByRole('article').filter({ hasText: 'Five days, four landscapes' });
  const comments = card.getByRole('button', { name: 'comments' });
  await scrollTo(page, comments);
  const before = Number(await comments.textContent());
  await comments.tap();
  const field = page.getByRole('textbox', { name: 'Add a comment' });
  await expect(field).toBeFocused();
  const sendFirst = await hold(page, '**/Post/AddPostComment');
  await field.pressSequentially(first);
  await page.getByRole('button', { name: 'Send' }).tap();
  await field.pressSequentially(` ${second}`);
  sendFirst();
  await expect(page.getByRole('listitem').filter({ hasText: first })).toBeInViewport();
  await expect(field).toHaveValue(second);

  // The sheet is closed and opened again before the answer.
  const sendSecond = await hold(page, '**/Post/AddPostComment');
  await page.getByRole('button', { name: 'Send' }).tap();
  await page.getByRole('button', { name: 'Close' }).tap();
  await expect(field).toBeHidden();
  await comments.tap();
  await expect(field).toHaveValue(second);
  await expect(page.getByRole('button', { name: 'Send' })).toBeDisabled();
  sendSecond();
  await expect(field).toHaveValue('');
  await expect(page.getByRole('listitem').filter({ hasText: second })).toHaveCount(1);
  await page.getByRole('button', { name: 'Close' }).tap();
  await expect(comments).toHaveText(String(before + 2));
});

test('a picture of the relational store has its own comments, under the same id', async ({ page }) => {
  const { userName } = await signIn(page);
  const picture = '/img?_postId=60f68c4fac894a4fd00a8014';
  await page.goto(`${picture}&_sqlID=1`);
  const written = `Well done, says ${userName}`;
  await writeComment(page, written);

  await page.goto(picture);
  await expect(page.getByText('Comment (')).toBeVisible();
  await expect(page.getByText(written)).toBeHidden();
  await page.goto(`${picture}&_sqlID=1`);
  await page.getByRole('button', { name: 'Delete this comment' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Comment has deleted successfully')).toBeVisible();
  await expect(page.getByText(written)).toBeHidden();
});

test.describe('a post', () => {
  test.use({ expectedErrors: failedRequests });

  test('loads once the network is back, and says so when it was removed', async ({ page, context }) => {
    await signIn(page);
    await page.route('**/Post/GetPostDetailByMemberID/**', (route) => route.abort(), { times: 3 });
    await page.goto('/img?_postId=60f68c4fac894a4fd00a8014');
    await expect(page.getByText('Oops: Something went wrong.')).toBeVisible();
    await context.setOffline(true);
    await context.setOffline(false);
    await expect(page.getByRole('button', { name: 'Like', exact: true })).toBeVisible();

    await page.goto('/event?_postId=60f68c4fac894a4fd00a0000');
    await expect(page.getByText('This post is not there any more.')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Try again' })).toBeHidden();
  });
});
