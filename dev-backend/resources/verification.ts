import { randomInt } from 'node:crypto';

import type { OTPModel } from '../../src/app/models/otp.model.ts';
import type { SavedCard } from '../../src/app/models/saved-card.model.ts';
import { operation, refusal, success } from '../operation.ts';
import type { Account } from '../world/accounts.ts';
import { send } from '../world/outbox.ts';

const MOST_TRIES = 5;

interface Call {
  account: Account;
  body: OTPModel;
}

interface Code {
  otp: number;
  wrongTries: number;
}

/** The last code sent to a member, for the account and for a card. */
const accountCodes = new Map<Account, Code>();
const cardCodes = new Map<Account, Code>();

function sendCode(codes: Map<Account, Code>, account: Account, about: string, receivers: unknown[]) {
  const code = { otp: randomInt(1000, 10_000), wrongTries: 0 };
  codes.set(account, code);
  for (const to of receivers) {
    send({ to: String(to), about, text: `Your Lumavo code is ${code.otp}.`, code: String(code.otp) });
  }
  return success(null, `A code has been sent to ${receivers.join(' and ')}.`);
}

function checkCode(codes: Map<Account, Code>, account: Account, otp: number | undefined) {
  const code = codes.get(account);
  if (!code) return refusal('Please ask for a code first.');
  if (code.wrongTries >= MOST_TRIES) return refusal('Too many wrong codes. Try again tomorrow.', 'limit_exceeded');
  if (code.otp !== otp) {
    code.wrongTries++;
    return refusal('The code is not correct.');
  }
  codes.delete(account);
  return success();
}

const savedCards = new Map<Account, SavedCard[]>();

/** Each member starts with a few cards. */
export function cardsOf(account: Account): SavedCard[] {
  const cards = savedCards.get(account) ?? [
    card(account, 1, 'visa', '4242', 3, 2029, true),
    card(account, 2, 'mastercard', '5454', 11, 2028),
    card(account, 3, 'JCB', '0505', 12, 2030),
  ];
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

export const verification = [
  operation('POST Common/SendOTP', ({ account, body }: Call) => {
    const receiver = body.target_device === 'email' ? body.email : body.member_phone;
    return receiver
      ? sendCode(accountCodes, account, 'Confirm your account', [receiver])
      : refusal('There is nowhere to send the code.');
  }),
  operation('POST User/VerifyOTP', ({ account, body }: Call) => {
    const answer = checkCode(accountCodes, account, body.otp);
    if (answer.status !== 'success') return answer;
    account.user.isAccountConfirmed = account.user.memberInfo.isAccountConfirmed = true;
    return success(null, 'Your account has been verified.');
  }),
  operation('POST User/SendOTPCardVerification', ({ account, body }: Call) =>
    sendCode(
      cardCodes,
      account,
      'Confirm your payment',
      [body.member_phone, body.email].filter((receiver) => !!receiver),
    ),
  ),
  operation('POST User/VerifyOTPCreditCard', ({ account, body }: Call) => {
    const answer = checkCode(cardCodes, account, body.otp);
    return answer.status === 'success' ? success(null, 'Your card has been verified.') : answer;
  }),
  operation('POST Member/GetMemberCreditCards', ({ account }) => {
    const cards = cardsOf(account);
    return success(cards.length ? JSON.stringify({ cards }) : null);
  }),
  operation('POST Member/DisableMemberCreditCards/:id', ({ account, params }) => {
    const cards = cardsOf(account);
    const kept = cards.filter(({ id }) => id !== Number(params.id));
    if (kept.length === cards.length) return refusal('There is no such card.');
    savedCards.set(account, kept);
    return success(null, 'The card has been removed.');
  }),
  operation(
    'POST Member/SaveCard',
    ({ account, body }: { account: Account; body: { creditCard: Record<string, string> } }) => {
      const { cardType = '', number = '', expiryMonth, expiryYear } = body.creditCard;
      const cards = cardsOf(account);
      const next = Math.max(0, ...cards.map(({ id }) => id % 100)) + 1;
      cards.push(card(account, next, cardType, number.slice(-4), Number(expiryMonth), Number(expiryYear)));
      return success(null, 'The card has been saved.');
    },
  ),
];
