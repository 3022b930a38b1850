/*
 * Follows a member through events and polls: setting and removing a reminder, watching an event
 * start and end, and giving and changing a vote. Events are reached through openEvent, which goes
 * by way of the home timeline. Hours pass by a clock that the test controls, and server trouble is
 * made with disturb, so each must be in place before the step that depends on it.
 */
import { expect, type Page } from '@playwright/test';

import { disturb, signIn, test } from './members.ts';

/** Opens an event of the home timeline on its own page. */
async function openEvent(page: Page, title: string): Promise<void> {
  await page.goto('/home_member');
  await page.getByRole('button', { name: 'Events' }).click();
  await page.getByRole('button', { name: title }).click();
  // The heading of level 1 belongs to the event's own page, so callers can go on as soon as this
  // returns.
  await expect(page.getByRole('heading', { name: title, level: 1 })).toBeVisible();
}

test('a member is reminded of an event until they take it back', async ({ page }) => {
  await signIn(page);
  await openEvent(page, 'Meetup: small models, big ideas');
  await expect(page.getByRole('timer')).toContainText('days');
  // Scoped to app-event, so that a button of the same name elsewhere in the page is not taken.
  await page.locator('app-event').getByRole('button', { name: 'Remind Me' }).click();
  await page.getByRole('checkbox').first().check();
  await page.getByRole('button', { name: 'Remind', exact: true }).click();

  // goto loads the app anew, so the reminder must have outlived the page on which it was set.
  await page.goto('/my_events');
  await page.getByRole('button', { name: 'Open Meetup' }).click();
  await expect(page.getByText('Event Details')).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: 'Remove Reminder' }).click();
  await expect(page.getByText('Event reminder removed.')).toBeVisible();
  await expect(page.getByText('No Events found!')).toBeVisible();
});

test('the film of an event follows its trailer when it starts, and the end ends the sale of tickets', async ({
  page,
}) => {
  await signIn(page);
  // The event starts one hour from now and ends after two: at 12:00 that means 13:00 and 14:00,
  // written as ISO strings.
  const [startTime, endTime] = [1, 2].map((hours) => new Date(Date.now() + hours * 3_600_000).toISOString());
  // Replaces the timers and the date of the page, which fastForward needs. It comes before the
  // page is opened, so that no timer is started on the real clock.
  await page.clock.install();
  await page.route('**/Post/GetPostDetailByMemberID/**', async (route) => {
    const response = await route.fetch();
    const reply = (await response.json()) as { data: { event?: object } };
    // Only the times of the real answer are replaced, and an answer without an event passes
    // unchanged. With hasStarted false, the page has to notice the start by its own clock.
    reply.data.event &&= { ...reply.data.event, startTime, endTime, hasStarted: false };
    await route.fulfill({ response, json: reply });
  });
  await openEvent(page, 'Live cook-along: three curries');
  const film = page.locator('app-event video');
  const buy = page.locator('app-event').getByRole('button', { name: 'Buy Tickets' });
  await expect(film).toHaveAttribute('src', /show.mp4/);
  // A little time has passed since startTime was worked out, so a full hour from here lies just
  // behind the start.
  await page.clock.fastForward('01:00:00');
  await expect(film).toHaveAttribute('src', /sale.mp4/);
  await expect(buy).toBeVisible();
  // The second hour passes endTime, and the button must go without a reload.
  await page.clock.fastForward('01:00:00');
  await expect(buy).toBeHidden();
});

test('a vote is given, and changed', async ({ page }) => {
  const { id } = await signIn(page);
  await page.goto('/polling?award_id=7');
  const nominee = (name: string) => page.getByRole('article').filter({ hasText: name });
  // Waits for the question with the right name before saying yes, and for the confirmed vote
  // before it returns, so calls can follow each other.
  const vote = async (name: string) => {
    await nominee(name).getByRole('button', { name: 'Vote now' }).click();
    await expect(page.getByText(`Are you sure you want to vote for ${name}?`)).toBeVisible();
    await page.getByRole('button', { name: 'Yes' }).click();
    await expect(page.getByText(`Your vote: ${name}`)).toBeVisible();
  };
  // The vote counts, also when the poll can't be loaded anew.
  await expect(nominee('Jonas Weber')).toBeVisible();
  // Set only when the nominees are on the screen, or it would hit the first load and leave nothing
  // to vote for. It is meant for the load that follows the vote.
  await disturb(page.request, id, 'GET Award/GetAwardByID/:awardID/:userID', 'refuse');
  await vote('Jonas Weber');
  // The shares appear after voting, even for a nominee who was not chosen and although the poll
  // was refused.
  await expect(nominee('Priya Nair')).toContainText('%');

  await page.getByRole('button', { name: 'Change of Mind' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Your vote:')).toBeHidden();
  // Changing one's mind only opens the poll again on the screen. The reload shows that the old
  // vote stands until another is given.
  await page.reload();
  await expect(page.getByText('Your vote: Jonas Weber')).toBeVisible();

  await page.getByRole('button', { name: 'Change of Mind' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  // This time a new vote follows, which replaces the one for Jonas Weber.
  await vote('Priya Nair');

  await page.getByRole('button', { name: 'Jonas Weber' }).click();
  await expect(page.locator('app-polling-details').getByRole('heading', { name: 'Jonas Weber' })).toBeVisible();
});
