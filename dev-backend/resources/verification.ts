import { randomInt } from 'node:crypto';

import type { OTPModel } from '../../src/app/models/otp.model.ts';
import type { Payments } from '../../src/app/models/payments.model.ts';
import { operation, refusal, success } from '../operation.ts';
import type { Account } from '../world/accounts.ts';
import { cardsOf, keepCard, removeCard } from '../world/cards.ts';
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
  operation('POST Member/DisableMemberCreditCards/:id', ({ account, params }) =>
    removeCard(account, Number(params.id))
      ? success(null, 'The card has been removed.')
      : refusal('There is no such card.'),
  ),
  operation('POST Member/SaveCard', ({ account, body }: { account: Account; body: Payments }) => {
    keepCard(account, body.creditCard);
    return success(null, 'The card has been saved.');
  }),
];
