import { BonusVoucher } from '../../models/user.model';
import { CheckedVoucher, VoucherModel } from '../../models/voucher.model';
import { CoinsRedeemPolicy, EwalletBalance, RedeemCoinRate } from '../../models/wallet.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const walletOperations = (client: RestClient) => ({
  getMemberBonusVouchers: (memberId: number, countryId: number) =>
    client.get<BonusVoucher[]>(path`Member/GetMemberBonusVouchers/${memberId}/${countryId}`),
  /** Tells the back end that the member has seen the voucher. Without `data` in the answer, that was not stored. */
  AcknowledgedVoucher: (obj: BonusVoucher & { member_id: number }) =>
    client.post(path`Member/AcknowledgedVoucher`, obj, neverTwice),
  /** No `data` when the code is used or expired. */
  VerifyVoucherCode: (obj: VoucherModel) => client.post<CheckedVoucher | null>(path`Member/VerifyVoucherCode`, obj),

  getMemberEwalletCoins: (memberID: number) =>
    client.get<EwalletBalance>(path`Member/GetMemberEwalletCoins/${memberID}`),
  getCoinsRedeemPolicys: (countryId: number) =>
    client.get<CoinsRedeemPolicy[]>(path`Member/GetCoinsRedeemPolicys/${countryId}`),
  /** The rates of all regions. */
  GetRedeemCoinRate: () => client.get<RedeemCoinRate[]>(path`Member/GetRedeemCoinRate`),
});
