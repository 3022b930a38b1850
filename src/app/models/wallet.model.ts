export interface EwalletBalance {
  coins: number;
  cash: number;
  coins_expires_on: string;
  on_hold_coins: number;
  on_hold_cash: number;
  on_hold_coins_expiry_days: number;
}

/** The share of a total that coins may pay. */
export interface CoinsRedeemPolicy {
  /** The policy is for totals from `min_value` to `max_value`, both included. */
  min_value: number;
  max_value: number;
  /** Some regions send a text. */
  percentage: number | string;
}

/** The money value of one coin in a region. */
export interface RedeemCoinRate {
  regionID: number;
  coin_price: number;
}

/** A request to withdraw the cash that coins became. */
export interface RedeemRequestModel {
  member_id: number;
  amount: number;
  /** 3 EasyPaisa, 4 JazzCash, 2 mobile top-up. */
  payment_service_id: number;
  /** The member's account or phone number with that service. */
  payment_service_customer_id: string;
  /** 13 and 34 wait, 10 is rejected, 2 approved. */
  status_id: number;
  /** What the back end says about it. */
  remarks?: string | null;
  /** 3 for a mobile top-up, else 1. */
  redeem_type_id: number;
  /** Missing from a browser. */
  device_id?: string;
  /** These two only for a top-up. */
  sim_type?: 'Prepaid' | 'Postpaid';
  network?: 'Jazz' | 'Ufone' | 'Telenor' | 'Zong' | 'Warid';
}
