import { BonusVoucher } from '../../models/user.model';
import { CheckedVoucher, VoucherModel } from '../../models/voucher.model';
import { CoinsRedeemPolicy, EwalletBalance, RedeemCoinRate } from '../../models/wallet.model';
import { path, RestClient } from '../rest-client';

export const walletOperations = ({ authorised, plain }: RestClient) => ({
  getMemberBonusVouchers: (memberId: number, countryId: number) =>
    authorised.get<BonusVoucher[]>(path`Member/GetMemberBonusVouchers/${memberId}/${countryId}`),
  /** The voucher needs no further notice. Without `data` it was not taken note of. */
  AcknowledgedVoucher: (obj: BonusVoucher & { member_id: number }) => plain.post(path`Member/AcknowledgedVoucher`, obj),
  /** No `data` when the code is used or expired. */
  VerifyVoucherCode: (obj: VoucherModel) => plain.post<CheckedVoucher | null>(path`Member/VerifyVoucherCode`, obj),

  getMemberEwalletCoins: (memberID: number) =>
    plain.get<EwalletBalance>(path`Member/GetMemberEwalletCoins/${memberID}`),
  getCoinsRedeemPolicys: (countryId: number) =>
    plain.get<CoinsRedeemPolicy[]>(path`Member/GetCoinsRedeemPolicys/${countryId}`),
  /** Of all regions. */
  GetRedeemCoinRate: () => authorised.get<RedeemCoinRate[]>(path`Member/GetRedeemCoinRate`),
});
