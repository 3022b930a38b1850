/*
 * Plays a video call between two pages, the member in the app and a doctor on a page of the test
 * server. meet prepares both sides and hands out the button that calls this member. The member
 * then has to be waiting before the doctor can call, so the tests look for the waiting text or
 * start the session first. What one side does is mostly checked on the other side too.
 */
import { randomUUID } from 'node:crypto';

import { type Browser, expect, type Page } from '@playwright/test';

import { openOnPhone, signIn, test } from './members.ts';

/** Signs in a member with a unique name, and opens the page of a doctor who can call exactly this member. */
async function meet(page: Page, browser: Browser) {
  const lastName = randomUUID();
  const { id } = await signIn(page, { firstName: 'Nadia', lastName });
  // A page made by the browser gets a context of its own, so the doctor shares no storage with the
  // member. It is not the page that the test fixture looks after, which is why the tests close it
  // at their end.
  const doctor = await browser.newPage();
  await doctor.goto('/stand-in/doctor');
  // A locator is looked up anew at each use, so it can be handed out before the button is there.
  return { id, doctor, call: doctor.getByRole('button', { name: `Call Nadia ${lastName}` }) };
}

/** Expects that the video is playing. */
async function expectPicture(page: Page, name: string): Promise<void> {
  // A visible video element may still be black or frozen. The proof of a moving picture is that
  // its count of frames passes 2.
  const frames = () =>
    page
      .getByLabel(name, { exact: true })
      .evaluate((video: HTMLVideoElement) => video.getVideoPlaybackQuality().totalVideoFrames);
  await expect.poll(frames).toBeGreaterThan(2);
}

test('a doctor calls the member who waits, and hangs up', async ({ page, browser }) => {
  const { doctor, call } = await meet(page, browser);
  await page.goto('/telehealth');
  await expect(page.getByText('Dr. Mei Tanaka')).toBeVisible();
  await page.getByRole('button', { name: 'Start Session Now' }).click();
  await expect(page.getByText('Your call is being connected with')).toBeVisible();

  await call.click();
  await expect(page.getByRole('alertdialog', { name: 'Incoming Call' })).toContainText('Dr. Amelia Hart');
  await page.getByRole('button', { name: 'Accept' }).click();
  await expectPicture(page, 'Your doctor');
  await expectPicture(doctor, 'The member');

  await page.getByRole('button', { name: 'Show controls' }).click();
  await page.getByRole('button', { name: 'Mute' }).click();
  // Describes the member's own stream as sorted texts, for example 'front' and 'muted: true'. A
  // muted microphone is a track that is still there but not enabled. The order rests on the
  // camera's label sorting before 'muted', since the next line takes the first text as the camera.
  const camera = () =>
    page.getByLabel('You', { exact: true }).evaluate(({ srcObject }: HTMLVideoElement) => {
      const tracks = (srcObject as MediaStream).getTracks();
      return tracks.map(({ kind, enabled, label }) => (kind === 'audio' ? `muted: ${!enabled}` : label)).sort();
    });
  const [first = ''] = await camera();
  await page.getByRole('button', { name: 'Switch camera' }).click();
  // The camera must be another one, while the mute set before has to outlast the switch. It is
  // polled because the new track takes a moment to come.
  await expect.poll(camera).toEqual([expect.not.stringContaining(first), 'muted: true']);
  await doctor.getByRole('button', { name: 'Hang up' }).click();
  await expect(page.getByText('opponent has stopped the call')).toBeVisible();
  await page.getByRole('button', { name: 'Close Session' }).click();
  await expect(page).toHaveURL('/telehealth');
  await doctor.close();
});

test('a member who declines waits on, and one who leaves is called no more', async ({ page, browser }) => {
  const { doctor, call } = await meet(page, browser);
  await openOnPhone(page, '/telehealth');
  await page.getByRole('button', { name: 'Start Session Now' }).click();
  await call.click();
  const decline = page.getByRole('button', { name: 'Decline' });
  await expect(decline).toBeVisible();
  // The message is only shown when the call is answered.
  await page.evaluate(() => window.phone.receivePush({ title: 'Sneaker Saturday', message: 'Starts now' }));
  await decline.click();
  await expect(doctor.getByText('Declined')).toBeVisible();
  await expect(page.getByText('Sneaker Saturday')).toBeVisible();
  await expect(page.getByText('Your call is being connected with')).toBeVisible();

  await call.click();
  const offer = page.getByRole('alertdialog', { name: 'Incoming Call' });
  await expect(offer).toContainText('Dr. Amelia Hart');
  // The back button of the phone must decline the call, not leave the screen: the doctor reads
  // 'Declined' and the member goes on waiting.
  await page.evaluate(() => window.phone.pressBack());
  await expect(offer).not.toContainText('Dr. Amelia Hart');
  // The doctor can only call again after that.
  await expect(doctor.getByText('Declined')).toBeVisible();
  await expect(page.getByText('Your call is being connected with')).toBeVisible();

  await call.click();
  await page.getByRole('button', { name: 'Accept' }).click();
  await expect(doctor.getByText('In a call')).toBeVisible();
  await page.goBack();
  await expect(doctor.getByText('The member has left')).toBeVisible();
  // The button goes away with the member, so the doctor cannot call somebody who has left.
  await expect(call).toBeHidden();
  await doctor.close();
});

test('a doctor reaches the member whose phone has changed its network', async ({ page, browser }) => {
  const { id, doctor, call } = await meet(page, browser);
  await openOnPhone(page, '/video_call');
  await expect(page.getByText('Your call is being connected with')).toBeVisible();
  await page.request.post('/stand-in/silences', { data: { accountID: id } });
  await page.evaluate(() => window.phone.findNetwork());
  // This heading has to be seen before the waiting text is checked again. That text was already on
  // the screen earlier, so alone it would not show that the app has connected anew.
  await expect(page.getByRole('heading', { name: 'Connecting...' })).toBeVisible();
  await expect(page.getByText('Your call is being connected with')).toBeVisible();
  await call.click();
  await page.getByRole('button', { name: 'Accept' }).click();
  await expect(doctor.getByText('In a call')).toBeVisible();
  await doctor.close();
});
