import { expect } from '@playwright/test';

import { addMember, disturb, elsewhere, openOnPhone, sentBy, signIn, test } from './members.ts';

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

test('a new member earns the reward for inviting a friend', async ({ page, request }) => {
  const { id, userName } = await signIn(page, { dateCreated: hoursAgo(1) });
  const code = `${userName}${id}`;
  await disturb(request, id, 'GET GameShows/GetSurveyQuestions/:regionID', 'refuse');
  await openOnPhone(page, '/rewards');
  await page.getByRole('button', { name: 'Invite and earn' }).tap();
  await expect(page.getByText(/You have 22:\d\d:\d\d remaining to claim/)).toBeVisible();

  await page.getByRole('button', { name: 'Claim', exact: true }).tap();
  const submit = page.getByRole('button', { name: 'Submit' });
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  await expect(submit, 'there is nothing to send without the questions').toBeHidden();
  await tryAgain.tap();
  await page.getByRole('radio', { name: 'In an advert' }).tap();
  await submit.tap();
  await expect(page.getByText('Please answer all servey questions to complete this step.')).toBeVisible();
  for (const answer of ['From a friend', 'Live sales', 'Every month']) {
    await page.getByRole('radio', { name: answer }).tap();
  }
  await submit.tap();
  await expect(page.getByRole('heading', { name: 'Survey' })).toBeHidden();

  await page.getByRole('button', { name: 'Invite', exact: true }).tap();
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(window.phone.calls.find(({ name }) => name === 'createShortLink'))))
    .toContain(`"link":"https://lumavo.example/signup?ref=${code}"`);

  const friend = await addMember(request, { invitedWith: code });
  const { memberID: member_id, post } = await elsewhere(request, friend);
  const answers = [501, 502, 503].map((question_id) => ({ question_id, user_id: friend.id, member_id }));
  await post('Reward/InsertRewardSurveyResult', answers);
  await page.reload();
  await page.getByRole('link', { name: 'Claim Now' }).tap();
  await expect(page.getByRole('heading', { name: 'Lumavo eWallet' })).toBeVisible();

  await page.goto('/invite');
  await expect(page.getByText('Your referred members: 1')).toBeVisible();
});

test('the coins of the day are claimed once', async ({ page, request }) => {
  const { id } = await signIn(page);
  await page.goto('/dailyreward');
  await expect(page.getByText('40 Coins')).toBeVisible();
  const claim = page.getByRole('button', { name: 'Claim' });
  await disturb(request, id, 'GET Member/ClaimDailyRewards/:memberID', 'refuse', { message: 'Not yet.' });
  await claim.click();
  await expect(page.getByText('Not yet.')).toBeVisible();
  await claim.dblclick();
  await expect(page.getByText('45 Coins')).toBeVisible();
  await expect(page.getByRole('img', { name: 'earned' })).toHaveCount(1);
  await expect(claim).toBeDisabled();
  expect(await sentBy(request, id, 'GET Member/ClaimDailyRewards/:memberID')).toHaveLength(2);
});

test('rewards come by themselves once the country of the phone is found', async ({ page }) => {
  await signIn(page, { memberInfo: { regionID: 0 } });
  const lookUp = '**/GetIPGeoLocationKeys';
  await page.route(lookUp, (route) => route.fulfill({ json: { status: 'error', message: '', data: null } }));
  await openOnPhone(page, '/rewards');
  await expect(page.getByText('There are no promotions available in your region.')).toBeVisible();
  await page.unroute(lookUp);
  await page.evaluate(() => window.phone.findNetwork());
  await expect(page.getByRole('button', { name: 'Invite and earn' })).toBeVisible();
});
