/*
 * Takes a newly created member through two journeys: narrowing the list of live sessions by
 * category and kind, and following an announced sale. The first journey starts its own sessions at
 * the desk and ends them again, while the second uses a sale that is already announced. In both,
 * signIn has to come before the first goto, because it only installs a script that stores the
 * account when a page loads.
 */
import { expect } from '@playwright/test';

import { host, sentBy, signIn, test, writeComment } from './members.ts';

test('a member narrows the live sessions, and finds the choice again on coming back', async ({ page, request }) => {
  const { userName } = await signIn(page);
  // The name of the new member makes both titles unique, so that sessions of other journeys can't
  // be mistaken for these.
  const rooms = [
    await host(request, 'start', { channel: 'music', title: `Concert of ${userName}` }),
    await host(request, 'start', { channel: 'home-store', title: `Sale of ${userName}` }),
  ];
  await page.goto('/live-timeline');
  const categories = page.getByRole('group', { name: 'Categories' });
  const kinds = page.getByRole('group', { name: 'Kinds' });
  const concert = page.getByRole('heading', { name: `Concert of ${userName}` });
  const sale = page.getByRole('heading', { name: `Sale of ${userName}` });
  // A heading that was never drawn counts as hidden too, so the sale has to be seen once before
  // its absence can prove that the filter works.
  await expect(sale).toBeVisible();

  await categories.getByRole('button', { name: 'Music' }).click();
  await expect(concert).toBeVisible();
  await expect(sale).toBeHidden();
  // Both filters apply together: the concert is no store and the sale is not music, so nothing is
  // left.
  await kinds.getByRole('button', { name: 'Stores' }).click();
  await expect(page.getByText('No live session found')).toBeVisible();
  await kinds.getByRole('button', { name: 'Communities' }).click();

  await page.getByRole('button', { name: `Watch Concert of ${userName}` }).click();
  await expect(page).toHaveURL(/live-community/);
  await page.goBack();
  await expect(concert).toBeVisible();
  await expect(sale).toBeHidden();
  await expect(kinds.getByRole('button', { name: 'Communities' })).toHaveAttribute('aria-pressed', 'true');
  for (const { session_id: room } of rooms) await host(request, 'end', { room });
});

test('a member finds an announced sale, comments on it and asks to be reminded', async ({ page }) => {
  const member = await signIn(page);
  await page.goto('/viewallschedulesessions');
  await page.getByRole('button', { name: 'Tech Tuesday' }).click();
  await expect(page.getByRole('heading', { name: 'Tech Tuesday' })).toBeVisible();
  await expect(page.getByRole('timer')).toContainText('hours');

  // Without exact, the name would match any button that has "like" somewhere in its name.
  await page.getByRole('button', { name: 'Like', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Like', exact: true })).toHaveAttribute('aria-pressed', 'true');

  const comment = `See you there, says ${member.userName}`;
  await writeComment(page, comment);
  await page.getByRole('button', { name: 'Delete this comment' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText(comment)).toBeHidden();

  await page.getByRole('button', { name: 'Remind Me' }).click();
  // No slot is chosen yet, so this press must only bring the message. The request log below has to
  // hold a single entry, which proves that nothing was sent here.
  await page.getByRole('button', { name: 'Remind', exact: true }).click();
  await expect(page.getByText('Please select some slot.')).toBeVisible();
  await page.getByText('Remind me 1 day before.').click();
  await page.getByRole('button', { name: 'Remind', exact: true }).click();
  await expect(page.getByText('Reminder added successfully.')).toBeVisible();
  expect(await sentBy(page.request, member.id, 'POST Member/AddLiveScheduleFollowUp')).toMatchObject([
    { body: { reminder1: false, reminder2: false, reminder3: true } },
  ]);
});
