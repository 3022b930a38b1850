/*
 * Plays a live sale with a host and two members in separate browser contexts, and then a purchase
 * from a recorded sale. The host acts through requests to the desk, and each step is checked on
 * the page of the member it concerns: the buyer, the onlooker or both. The order matters, because
 * the stock, the order count and the product on show carry over from one step to the next.
 */
import { expect, type Page } from '@playwright/test';

import { addAddress, host, signIn, test } from './members.ts';

/**
 * Looks in the chat log alone, so the same words elsewhere on the page don't count.
 */
const said = (page: Page, text: string) => page.getByRole('log').getByText(text);
/**
 * A string matches part of a name and ignores case. A tap fails if two buttons match, so a name
 * has to be unique at that moment.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('what the host shows is bought before everybody’s eyes and paid for, until the sale ends', async ({
  page,
  browser,
  request,
}) => {
  test.slow();
  const { session_id: room } = await host(request, 'start', { channel: 'home-store', title: 'Tea time' });
  // Two pieces are the whole stock, so the single purchase below sells the bowl out.
  const { id: productID } = await host(request, 'sell', { room, name: 'Blue bowl', price: 900, quantity: 2 });
  // This page gets a browser context of its own, with its own storage, so two members can be
  // signed in at the same time.
  const other = await browser.newPage();
  const join = async (member: Page, firstName: string) => {
    await signIn(member, { firstName });
    // The link names another store. The purchase must go to the store that sells.
    await member.goto(`/merchant-live-sale-watch?liveSessionID=${room}&community_name=Home&community_id=1&id=1`);
    await expect(member.getByText('Tea time')).toBeVisible();
  };
  await Promise.all([join(page, 'Amina'), join(other, 'Bilal')]);
  await expect(said(page, 'Bilal Khan has joined')).toBeVisible();

  await host(request, 'pin', { room, productID });
  await expect(other.getByText('Available')).toBeVisible();
  await button(page, 'Buy').tap();
  // Raises the quantity from 1 to 2, which is what the chat and the order show later.
  await button(page, 'One more').tap();
  await button(page, 'Add To Cart').tap();
  await button(page, 'Continue Shopping').tap();
  await expect(said(page, 'You bought 2 Blue bowl')).toBeInViewport();
  await expect(said(other, 'Amina Khan has bought 2 Blue bowl')).toBeInViewport();
  await expect(other.getByText('Out of stock')).toBeVisible();
  await expect(other.getByText('On show: Blue bowl, Rs. 900, sold out')).toHaveRole('status');
  // The count belongs to the member: the buyer has one order, the onlooker none.
  await expect(button(other, 'Orders 0')).toBeVisible();

  await button(page, 'Orders 1').tap();
  await button(page, 'Pay Now').tap();
  await addAddress(page);
  await button(page, 'Proceed to Checkout').tap();
  await page.getByRole('radio', { name: 'Cash on delivery' }).tap();
  await button(page, 'Proceed').tap();
  await button(page, 'Continue Shopping').tap();
  await button(page, 'Orders 1').tap();
  await expect(page.getByText('Qty. : 2')).toBeVisible();
  // The quantity was awaited first, so the list is drawn and the missing button means that the
  // order is paid.
  await expect(button(page, 'Pay Now')).toBeHidden();
  await page.getByRole('dialog').press('Escape');

  // Without a productID, the desk takes the bowl off show.
  await host(request, 'pin', { room });
  await expect(button(page, 'Buy')).toBeHidden();
  await button(other, 'Close').tap();
  await button(other, 'Yes').tap();
  await expect(other).toHaveURL('/home_member');
  await host(request, 'end', { room });
  await button(page, 'Go Back').tap();
  await expect(page).toHaveURL('/home_member');
  await other.close();
});

test('a recorded sale that was found by the search still sells', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  await page.getByRole('navigation', { name: 'Main screens' }).getByRole('button', { name: 'Search' }).tap();
  await page.getByRole('searchbox').fill('Last pairs');
  await button(page, 'Open Last pairs').tap();
  await button(page, 'Products').tap();
  await button(page, 'Buy now').first().tap();
  await button(page, 'Add To Cart').tap();
  await button(page, 'Continue Shopping').tap();
  await button(page, 'Cart').tap();
  await expect(button(page, 'Pay Now')).toBeVisible();
});
