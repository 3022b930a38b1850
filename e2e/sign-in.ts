import type { APIRequestContext, Page } from '@playwright/test';

/** Opens the app for a new member of its own, who stays signed in. Answers the account. */
export async function signIn(page: Page, request: APIRequestContext, member: object): Promise<{ id: number }> {
  const added = await request.post('/stand-in/members', { data: member });
  const { userName: username, password } = (await added.json()) as Record<string, string>;
  const reply = await request.post('/api/User/AuthenticatePublicV2', { data: { username, password } });
  const { data } = (await reply.json()) as { data: { id: number } };
  await page.addInitScript((account) => {
    localStorage['currentUser'] ??= JSON.stringify(account);
  }, data);
  return data;
}
