import { APIRequestContext, expect, Page } from '@playwright/test';

interface Member {
  id: number;
  userName: string;
  emailAddress: string;
  password: string;
}

/** A member of its own for each journey. */
export async function addMember(request: APIRequestContext, account: object = {}): Promise<Member> {
  const reply = await request.post('/stand-in/members', { data: account });
  return (await reply.json()) as Member;
}

/** The app remembers the member, and has left the form. */
export async function expectSignedIn(page: Page, userName: string): Promise<void> {
  await expect.poll(() => page.evaluate(() => localStorage.getItem('currentUser'))).toContain(`"${userName}"`);
  await expect(page).not.toHaveURL(/login|signup/);
}
