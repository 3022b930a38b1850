import { type Browser, expect, type Page } from '@playwright/test';

import { signIn, test } from './members.ts';

/** A doctor at work, who calls the member as soon as that one waits. */
async function doctorFor(browser: Browser, member: string): Promise<{ doctor: Page; call: () => Promise<void> }> {
  const doctor = await browser.newPage();
  await doctor.goto('/stand-in/doctor');
  return { doctor, call: () => doctor.getByRole('button', { name: `Call ${member}` }).click() };
}

/** Whether pictures arrive: a busy machine takes its time. */
async function expectPicture(page: Page, name: string): Promise<void> {
  const frames = () =>
    page
      .getByLabel(name, { exact: true })
      .evaluate((video: HTMLVideoElement) => video.getVideoPlaybackQuality().totalVideoFrames);
  await expect.poll(frames, { timeout: 15_000 }).toBeGreaterThan(2);
}

test('a doctor calls the member who waits, and hangs up', async ({ page, browser }) => {
  await signIn(page, { firstName: 'Nadia', lastName: 'Qureshi' });
  const { doctor, call } = await doctorFor(browser, 'Nadia Qureshi');
  await page.goto('/telehealth');
  await expect(page.getByText('Dr. Mei Tanaka')).toBeVisible();
  await page.getByRole('button', { name: 'Start Session Now' }).click();
  await expect(page.getByText('Your call is being connected with')).toBeVisible();

  await call();
  await expect(page.getByRole('alertdialog', { name: 'Incoming Call' })).toContainText('Dr. Amelia Hart');
  await page.getByRole('button', { name: 'Accept' }).click();
  await expectPicture(page, 'Your doctor');
  await expectPicture(doctor, 'The member');

  await page.getByRole('button', { name: 'Show controls' }).click();
  await page.getByRole('button', { name: 'Mute' }).click();
  await expect(page.getByRole('button', { name: 'Mute' })).toHaveAttribute('aria-pressed', 'true');
  await doctor.getByRole('button', { name: 'Hang up' }).click();
  await expect(page.getByText('opponent has stopped the call')).toBeVisible();
  await page.getByRole('button', { name: 'Close Session' }).click();
  await expect(page).toHaveURL('/telehealth');
  await doctor.close();
});

test('a member who declines waits on, and one who leaves is called no more', async ({ page, browser }) => {
  await signIn(page, { firstName: 'Rafael', lastName: 'Ortiz' });
  const { doctor, call } = await doctorFor(browser, 'Rafael Ortiz');
  await page.goto('/telehealth');
  await page.getByRole('button', { name: 'Start Session Now' }).click();
  await call();
  await page.getByRole('button', { name: 'Decline' }).click();
  await expect(doctor.getByText('Declined')).toBeVisible();
  await expect(page.getByText('Your call is being connected with')).toBeVisible();

  await call();
  await page.getByRole('button', { name: 'Accept' }).click();
  await expect(doctor.getByText('In a call')).toBeVisible();
  await page.goBack();
  await expect(doctor.getByText('The member has left')).toBeVisible();
  await expect(doctor.getByRole('button', { name: 'Call Rafael Ortiz' })).toBeHidden();
  await doctor.close();
});
