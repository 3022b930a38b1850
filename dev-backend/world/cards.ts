import type { CreditCard } from '../../src/app/models/payments.model.ts';
import type { SavedCard } from '../../src/app/models/saved-card.model.ts';
import type { Account } from './accounts.ts';
import { settledMember } from './ready-made.ts';

const savedCards = new Map<Account, SavedCard[]>();

/** Members with fewer cards than the others. */
const fewer: Partial<Record<string, number>> = { emre: 2, hamza: 0 };

/** Each member starts with a few cards. The payment service doesn't know the last one. */
export function cardsOf(account: Account): SavedCard[] {
  const cards =
    savedCards.get(account) ??
    [
      card(account, 1, 'visa', '4242', 3, 2029, account !== settledMember && account.user.userName !== 'emre'),
      card(account, 2, 'mastercard', '5454', 11, 2028),
      card(account, 3, 'JCB', '0505', 12, 2030),
      { ...card(account, 4, 'discover', '1117', 1, 2028), unique_id: undefined },
    ].slice(0, fewer[account.user.userName]);
  savedCards.set(account, cards);
  return cards;
}

function card(
  { user }: Account,
  number: number,
  card_type: string,
  card_number: string,
  card_expiry_month: number,
  card_expiry_year: number,
  is_default = false,
): SavedCard {
  const id = user.id * 100 + number;
  return { id, unique_id: `card-${id}`, card_type, card_number, card_expiry_month, card_expiry_year, is_default };
}

/** Of a typed card only the brand, the last digits and the expiry are kept. */
export function keepCard(account: Account, typed: Partial<CreditCard>): void {
  const cards = cardsOf(account);
  const { cardType = '', number = '', expiryMonth, expiryYear, isDefault } = typed;
  const next = Math.max(0, ...cards.map(({ id }) => id % 100)) + 1;
  if (isDefault) for (const other of cards) other.is_default = false;
  cards.push(card(account, next, cardType, number.slice(-4), Number(expiryMonth), Number(expiryYear), isDefault));
}

/** Answers false when the member has no such card. */
export function removeCard(account: Account, id: number): boolean {
  const cards = cardsOf(account);
  const kept = cards.filter((other) => other.id !== id);
  savedCards.set(account, kept);
  return kept.length < cards.length;
}
