import { randomUUID } from 'node:crypto';

import type { Account } from './accounts.ts';
import { send } from './outbox.ts';

/** The app's routes that links in e-mails open. */
type Route = 'ulytiwty' | 'strEwid';

const links = new Map<string, { route: Route; account: Account }>();

/** Sends an e-mail with a link that works once. */
export function sendLink(account: Account, route: Route, about: string, text: string): void {
  const token = randomUUID();
  links.set(token, { route, account });
  send({ to: account.user.emailAddress, about, text, link: `/${route}?ywqatugy=${token}` });
}

export function accountOfLink(route: Route, token: string | undefined): Account | undefined {
  const link = links.get(token ?? '');
  return link?.route === route ? link.account : undefined;
}

export function useUp(token: string | undefined): void {
  links.delete(token ?? '');
}
