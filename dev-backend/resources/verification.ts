/*
 * Sends and checks one-time codes for accounts and cards, and manages the saved cards. `sendCode`
 * stores a code for the account and puts it into the outbox, and `checkCode` later compares and
 * uses it up. The two purposes have separate maps, so a code for a card can't confirm an account.
 * Codes are kept in memory, at most one for each account and purpose.
 */
import { randomInt } from 'node:crypto';

import type { OTPModel } from '../../src/app/models/otp.model.ts';
import type { Payments } from '../../src/app/models/payments.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { cardsOf, keepCard, removeCard } from '../world/cards.ts';
import { send } from '../world/outbox.ts';

const MOST_TRIES = 5;

interface Code {
  otp: number;
  wrongTries: number;
}

/** The last code sent to a member, for the account and for a card. */
const accountCodes = new Map<Account, Code>();
const cardCodes = new Map<Account, Code>();

/**
 * The upper bound of `randomInt` is exclusive, so codes run from 1000 to 9999 and keep four digits
 * as a number. A new code replaces the earlier one. All receivers get the same code.
 */
function sendCode(codes: Map<Account, Code>, account: Account, about: string, receivers: unknown[]) {
  const code = { otp: randomInt(1000, 10_000), wrongTries: 0 };
  codes.set(account, code);
  for (const to of receivers) {
    send({ to: String(to), about, text: `Your Lumavo code is ${code.otp}.`, code: String(code.otp) });
  }
  return success(null, `A code has been sent to ${receivers.join(' and ')}.`);
}

/**
 * A right code is removed and works once. The comparison is strict, so a code that arrives as a
 * string counts as wrong.
 */
function checkCode(codes: Map<Account, Code>, account: Account, otp: number | undefined) {
  const code = codes.get(account);
  if (!code) return refusal('Please ask for a code first.');
  // Tested before the code itself: after five wrong tries even the right code is refused. The
  // fifth wrong try still gets the ordinary refusal, and the next call gets 'limit_exceeded'.
  if (code.wrongTries >= MOST_TRIES) return refusal('Too many wrong codes. Try again tomorrow.', 'limit_exceeded');
  if (code.otp !== otp) {
    code.wrongTries++;
    return refusal('The code is not correct.');
  }
  codes.delete(account);
  return success();
}

export const verification = [
  sentByMember('POST Common/SendOTP', ({ target_device, email, member_phone }: OTPModel, account) => {
    const receiver = target_device === 'email' ? email : member_phone;
    return receiver
      ? sendCode(accountCodes, account, 'Confirm your account', [receiver])
      : refusal('There is nowhere to send the code.');
  }),
  sentByMember('POST User/VerifyOTP', ({ otp }: OTPModel, account) => {
    // A failed answer is passed on unchanged, so its status and message reach the app.
    const answer = checkCode(accountCodes, account, otp);
    if (answer.status !== 'success') return answer;
    // The flag exists twice, and both copies are set together. The sign-in in `user.ts` reads the
    // one on `user`.
    account.user.isAccountConfirmed = account.user.memberInfo.isAccountConfirmed = true;
    return success(null, 'Your account has been verified.');
  }),
  sentByMember('POST User/SendOTPCardVerification', ({ member_phone, email }: OTPModel, account) =>
    sendCode(
      cardCodes,
      account,
      'Confirm your payment',
      [member_phone, email].filter((receiver) => !!receiver),
    ),
  ),
  sentByMember('POST User/VerifyOTPCreditCard', ({ otp }: OTPModel, account) => {
    // Checks against the codes for cards, so a code from `SendOTP` is not accepted here.
    const answer = checkCode(cardCodes, account, otp);
    return answer.status === 'success' ? success(null, 'Your card has been verified.') : answer;
  }),
  sentByMember('POST Member/GetMemberCreditCards', (_, account) => {
    // The cards travel as a JSON string inside the reply. Without cards the value is null, not an
    // empty list.
    const cards = cardsOf(account);
    return success(cards.length ? JSON.stringify({ cards }) : null);
  }),
  operation('POST Member/DisableMemberCreditCards/:id', ({ account, params }) =>
    removeCard(account, Number(params.id))
      ? success(null, 'The card has been removed.')
      : refusal('There is no such card.'),
  ),
  sentByMember('POST Member/SaveCard', ({ creditCard }: Payments, account) => {
    keepCard(account, creditCard);
    return success(null, 'The card has been saved.');
  }),
];
