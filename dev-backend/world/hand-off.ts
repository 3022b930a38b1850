import { randomUUID } from 'node:crypto';

import type { Account } from './accounts.ts';

/** Tokens that sign a member in on the payment pages, each once. */
const tokens = new Map<string, Account>();

export function issueToken(account: Account): string {
  const token = randomUUID();
  tokens.set(token, account);
  return token;
}

/** Uses up a token. If it belongs to another member, it stays valid. */
export function useToken(token: string | null, account: Account): boolean {
  return tokens.get(token ?? '') === account && tokens.delete(token ?? '');
}
