/** A request to check a voucher's code. */
export interface VoucherModel {
  member_id: number;
  /** The member's region. */
  country_id: number;
  code: string;
}

/** The voucher that belongs to a code. */
export interface CheckedVoucher {
  id: number;
  /** What it takes off. */
  value: number;
  /** The voucher is only valid for goods of this price or more. */
  min_amount: number;
  /** 0 when it may be used. */
  on_hold: number;
}
