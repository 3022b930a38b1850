/*
 * Checks that a scanned voucher can be redeemed only once, and that a QR code is downloaded under
 * the name of its channel. The scans go through window.phone, the rest through taps on the page.
 */
import { expect, type Page } from '@playwright/test';

import { openOnPhone, signIn, test } from './members.ts';

/**
 * The text has to be prepared before the tap, because the tap starts the scan that returns it.
 */
async function scan(page: Page, text: string): Promise<void> {
  await page.evaluate((code) => window.phone.prepareScan(code), text);
  await page.getByRole('button', { name: 'Scan a code' }).tap();
}

test('a scanned voucher is redeemed once, and shows what the cashier needs', async ({ page }) => {
  const { id } = await signIn(page);
  // The member's id makes the serial number unique to this test: for id 42 it is "SAVE42 NOW", and
  // the scan reads "SAVE-42 NOW".
  await page.request.post('/stand-in/vouchers', { data: { serial_no: `SAVE${id} NOW`, short_detail: '250' } });
  await openOnPhone(page, '/home_member');

  // The printed code has a dash, the stored one has none.
  await scan(page, `SAVE-${id} NOW`);
  await expect(page.getByText('Rs.250')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Image Source' })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).tap();

  await scan(page, `SAVE-${id} NOW`);
  await expect(page.getByText('This voucher has already been used.')).toBeVisible();
});

test('a QR code is saved as a picture that is named after its channel, also by visitors', async ({ page }) => {
  await page.goto('/qr-code-main?url=https%3A%2F%2Flumavo.example%2Fevent%3Fe%3D5&community_name=Tea%20%26%20Talk');
  // Listening starts before the tap and is awaited after it, or a quick download would be missed.
  const saved = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download' }).tap();
  expect((await saved).suggestedFilename()).toBe('Tea & Talk.png');
});
