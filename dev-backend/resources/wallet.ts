/*
 * Shows a member's vouchers and coins and checks voucher codes. The handlers read the wallet
 * through `walletOf`, and the rates, policies and codes come from shared tables in `wallets.ts`.
 * Announced vouchers sit in `memberInfo` as well as in the wallet, which makes the order of steps
 * important when one is acknowledged.
 */
import type { BonusVoucher } from '../../src/app/models/user.model.ts';
import type { VoucherModel } from '../../src/app/models/voucher.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import { fromNow } from '../world/people.ts';
import { coinPolicies, coinRates, printedVouchers, voucherCodes, walletOf } from '../world/wallets.ts';

export const wallet = [
  operation('GET Member/GetMemberBonusVouchers/:memberID/:countryID', ({ account }) =>
    success(walletOf(account).vouchers),
  ),
  sentByMember('POST Member/AcknowledgedVoucher', (body: BonusVoucher, account) => {
    const { memberInfo } = account.user;
    const voucher = memberInfo.bonusVouchers?.find(({ id }) => id === body.id);
    if (!voucher) return refusal('There is no such voucher.');
    // `walletOf` copies the vouchers at the first call. So the voucher stays in the wallet, but is not announced again.
    walletOf(account);
    // Compares the object and not the id, so exactly the voucher found above is taken out.
    memberInfo.bonusVouchers = memberInfo.bonusVouchers?.filter((other) => other !== voucher);
    return success(voucher);
  }),
  sentByMember('POST Member/VerifyVoucherCode', (body: VoucherModel, account) => {
    // The typed code is trimmed and put in upper case, so ' save10 ' is looked up as 'SAVE10'.
    // Codes in the table must be in upper case to be found, and the country has to match too.
    const voucher = voucherCodes.find(
      ({ code, country_id }) => code === body.code.trim().toUpperCase() && country_id === body.country_id,
    );
    if (!voucher) return refusal('There is no such voucher.');
    // A voucher this member has used gives a successful reply with null, unlike an unknown code,
    // which is refused.
    return success(!walletOf(account).usedVouchers.has(voucher.id) ? voucher : null);
  }),
  operation('GET Common/UpdateDiscountSerials/:serial_no/:channel_id/:userID/:platform', ({ params }) => {
    // The entry is shared by all members, so the first call uses up the serial number for
    // everyone. An unknown number gives null, a used one a warning.
    const voucher = printedVouchers.find(({ serial_no }) => serial_no === params.serial_no);
    if (!voucher) return success(null);
    if (voucher.isUsed) return refusal('This voucher has already been used.', 'warning');
    voucher.isUsed = true;
    return success({ short_detail: voucher.short_detail, expiry_date: fromNow(30 * 24) });
  }),

  operation('GET Member/GetMemberEwalletCoins/:memberID', ({ account }) => success(walletOf(account).balance)),
  operation('GET Member/GetCoinsRedeemPolicys/:countryID', ({ params }) =>
    success(coinPolicies[params.countryID] ?? []),
  ),
  operation('GET Member/GetRedeemCoinRate', () => success(coinRates)),
];
