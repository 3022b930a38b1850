import { expect, test } from '@playwright/test';

test('saved cards are removed one by one, until there are none', async ({ page, request }) => {
  const member = (await (await request.post('/stand-in/members', { data: {} })).json()) as Record<string, string>;
  const reply = await request.post('/api/User/AuthenticatePublicV2', {
    data: { username: member['userName'], password: member['password'] },
  });
  const { data } = (await reply.json()) as { data: unknown };
  await page.addInitScript((record) => localStorage.setItem('currentUser', record), JSON.stringify(data));
  await page.goto('/manage-card');

  const cards = page.getByRole('listitem');
  await expect(cards).toHaveText([/VISA ending in 4242.*03\/2029.*Default/, /MASTERCARD/, /JCB.*12\/2030/]);
  const remove = cards.last().getByRole('button', { name: 'Remove' });

  await remove.tap();
  await page.getByRole('button', { name: 'No' }).tap();
  await expect(page.getByRole('dialog')).toBeHidden();

  for (const left of [2, 1, 0]) {
    await remove.tap();
    await page.getByRole('button', { name: 'Yes' }).tap();
    await expect(cards).toHaveCount(left);
  }
  await expect(page.getByText('You have not saved any card')).toBeVisible();
});
