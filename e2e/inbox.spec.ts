/*
 * Checks conversations with a store and the number at the notification bell. The conversations are
 * disturbed in several ways: a message is refused or lost, the store can't be loaded, or the
 * session ends in the middle. In each case the text must stay with its writer until it is known to
 * have been sent. The log of requests shows what really went out, and window.phone plays links and
 * the back button.
 */
import { expect } from '@playwright/test';

import {
  addMember,
  disturb,
  expectSignedIn,
  failedRequests,
  openOnPhone,
  sendSignIn,
  sentBy,
  signIn,
  test,
} from './members.ts';

test.describe('a conversation', () => {
  // These tests cause failing requests on purpose. The setting holds for this group alone, so such
  // errors are not expected in the bell test below.
  test.use({ expectedErrors: failedRequests });

  test('goes on after a message could not be sent, and the store answers', async ({ page, request }) => {
    const member = await signIn(page);
    await openOnPhone(page, '/chat?id=20001&name=Lumavo%20Support');
    // The address names another sender, but the heading shows the store that belongs to the id.
    await expect(page.getByRole('heading', { name: 'Corner Sneakers' })).toBeVisible();
    await expect(page.getByText('You do not have any message yet')).toBeVisible();
    await disturb(request, member.id, 'POST Common/AddChatMessage', 'refuse');

    const field = page.getByRole('textbox', { name: 'Type a message' });
    // The leading spaces are intended: the text must go out just as it was typed.
    await field.fill('  Do you have size 39?');
    await page.getByRole('button', { name: 'Send' }).tap();
    await expect(field).toHaveValue('');
    // The keyboard stays for the next line.
    await expect(field).toBeFocused();
    await expect(page.getByText('Unable to send message. Please try again')).toBeVisible();
    // Leaves the chat by a link and comes back, to show that the unsent message is not lost with
    // its screen.
    await page.evaluate(() => window.phone.followLink('https://lumavo.example/event?e=12'));
    // Going back makes sense only once the other page is there, so this waits until the chat is
    // out of sight.
    await expect(field).toBeHidden();
    await page.evaluate(() => window.phone.pressBack());
    await page.getByRole('button', { name: 'Try again' }).tap();
    await expect(page.getByText('Hello, and thank you for your message!')).toBeVisible();

    const [first, second] = await sentBy(request, member.id, 'POST Common/AddChatMessage');
    // The second attempt must repeat the first in full, its identifier included, so both can be
    // known as one message.
    expect(second).toEqual(first);
    // The identifier is a UUID of 36 characters, a number of up to three digits, the sender and
    // the store, joined by dashes.
    expect(second?.body).toMatchObject({
      message_text: '  Do you have size 39?',
      recipient_user_id: 20001,
      identifier: expect.stringMatching(new RegExp(`^[0-9a-f-]{36}-\\d{1,3}-${member.id}-20001$`)),
    });

    // Opens the conversation by way of the list after a fresh load, so the message must come from
    // the server.
    await page.goto('/messages');
    await page.getByRole('button', { name: 'Corner Sneakers' }).tap();
    await expect(page.getByRole('log')).toContainText('Do you have size 39?');
  });

  test('goes on while its store can’t be loaded, and an answer proves a message sent', async ({ page, request }) => {
    const member = await signIn(page);
    const write = async (text: string) => {
      await page.getByRole('textbox', { name: 'Type a message' }).fill(text);
      await page.getByRole('button', { name: 'Send' }).tap();
    };
    await openOnPhone(page, '/chat?id=20001');
    await write('Do you have size 39?');
    await expect(page.getByText('Hello, and thank you for your message!')).toBeVisible();

    // The reload may ask for the store more than once, so up to 20 requests are refused and not
    // just one.
    await disturb(request, member.id, 'GET Member/GetChannelByID/:id/:memberID', 'refuse', { times: 20 });
    await page.reload();
    await expect(page.getByText('Hello, and thank you for your message!')).toBeVisible();
    // The request for the conversation fails, too, so it can't tell whether the message has arrived.
    await disturb(request, member.id, 'POST Common/AddChatMessage', 'lose');
    await disturb(request, member.id, 'GET Common/GetMemberChatConversation/:storeID/:userID/:page', 'fail');
    await write('In red?');
    // The message counts as unsent at first. The store's answer then proves its arrival, and the
    // button must go by itself.
    await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
    await expect(page.getByText('Good news: it is in stock.')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Try again' })).toBeHidden();
    const sent = await sentBy(request, member.id, 'POST Common/AddChatMessage');
    // The name of the store is still sent along, although the store itself could not be loaded.
    expect(sent.at(-1)?.body).toMatchObject({ message_text: 'In red?', recipient_name: 'Corner Sneakers' });
  });

  test('keeps a message that the end of the session has interrupted, for its writer alone', async ({
    page,
    request,
  }) => {
    const member = await signIn(page);
    const next = await addMember(request);
    // Signs in on the login screen that the ended session has led to, then opens the chat by way
    // of the store. The last part of the link is 20001 in Base64, with its equals sign escaped.
    const enter = async ({ userName, password }: typeof member) => {
      await sendSignIn(page, userName, password);
      await expectSignedIn(page, userName);
      await page.evaluate(() => window.phone.followLink('https://lumavo.example/store/MjAwMDE%3D'));
      await page.getByRole('button', { name: 'Message', exact: true }).tap();
    };
    const writeInVain = async ({ id }: typeof member, text: string) => {
      // The session ends in answer to the message, so the text is neither sent nor given up.
      await disturb(request, id, 'POST Common/AddChatMessage', 'sign out');
      await page.getByRole('textbox', { name: 'Type a message' }).fill(text);
      await page.getByRole('button', { name: 'Send' }).tap();
    };
    await openOnPhone(page, '/chat?id=20001');
    await writeInVain(member, 'Twelve of them, please');
    await enter(next);
    // The next member uses the same device and the same store, yet must not see the message left
    // by the one before.
    await expect(page.getByText('You do not have any message yet')).toBeVisible();
    await writeInVain(next, 'Are you open?');

    await enter(member);
    await expect(page.getByRole('log')).toContainText('Twelve of them, please');
    // Each writer finds only their own message, even after another member has left one in the same
    // chat.
    await expect(page.getByRole('log')).not.toContainText('Are you open?');
    await page.getByRole('button', { name: 'Try again' }).tap();
    await expect(page.getByText('Hello, and thank you for your message!')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Try again' })).toBeHidden();
  });
});

test('marking a notification as read lowers the number at the bell', async ({ page }) => {
  await signIn(page);
  await page.goto('/home_member');
  const bell = page.getByRole('button', { name: 'Notifications' });
  // The number is taken from the bell, so the test does not depend on how many notifications there
  // are.
  const unread = Number(await bell.innerText());
  await bell.tap();
  const newest = page.locator('app-notifications article').first();
  await newest.getByRole('button', { name: 'Mark as Read' }).tap();
  // Waits until the marking has worked, before the screen is left.
  await expect(newest.getByRole('button')).toBeHidden();

  await page.getByRole('button', { name: 'Back' }).tap();
  // Without a reload, the bell must follow what was done on the other screen: 3 becomes 2.
  await expect(bell).toHaveText(String(unread - 1));
});
