import type { MobilePaymentAccount, SavedWalletAccount } from '../../src/app/models/payments.model.ts';
import type { BonusVoucher } from '../../src/app/models/user.model.ts';
import type { CoinsRedeemPolicy, EwalletBalance, RedeemCoinRate } from '../../src/app/models/wallet.model.ts';
import type { Account } from './accounts.ts';
import { media } from './media.ts';
import { fromNow } from './people.ts';
import { settledMember } from './ready-made.ts';

export const coinRates: RedeemCoinRate[] = [
  { regionID: 167, coin_price: 0.5 },
  { regionID: 233, coin_price: 0.01 },
];

/** By region; elsewhere coins buy nothing. */
export const coinPolicies: Record<string, CoinsRedeemPolicy[]> = {
  167: [
    { min_value: 500, max_value: 4999, percentage: 5 },
    { min_value: 5000, max_value: 49_999, percentage: '10' },
    { min_value: 50_000, max_value: 10_000_000, percentage: 2 },
  ],
  233: [{ min_value: 10, max_value: 100_000, percentage: 5 }],
};

/** What a member has beside the cards. */
interface Wallet {
  balance: EwalletBalance;
  accounts: SavedWalletAccount[];
  vouchers: BonusVoucher[];
  usedVouchers: Set<number>;
}

const wallets = new Map<Account, Wallet>();

const pictures = { image: media('adverts/banner-new-season.jpg'), icon: media('adverts/banner-new-season.jpg') };

export function walletOf(account: Account): Wallet {
  const known = wallets.get(account);
  if (known) return known;
  const isSettled = account === settledMember;
  const wallet: Wallet = {
    balance: {
      coins: isSettled ? 1250 : 40,
      cash: isSettled ? 21_500 : 0,
      coins_expires_on: fromNow(24 * 60),
      on_hold_coins: isSettled ? 75 : 0,
      on_hold_cash: isSettled ? 300 : 0,
      on_hold_coins_expiry_days: 14,
    },
    accounts: [],
    vouchers: (account.user.memberInfo.bonusVouchers ?? []).map((voucher) => ({
      on_hold: false,
      ...pictures,
      ...voucher,
    })),
    usedVouchers: new Set(),
  };
  if (isSettled) {
    keepWalletAccount(wallet, { mobileAccountNo: '03001234567', isDefault: true }, account.user.emailAddress);
    for (const on_hold of [false, false, true]) {
      wallet.vouchers.push({ id: 9101 + wallet.vouchers.length, voucher_type_id: 2, on_hold, ...pictures });
    }
  }
  wallets.set(account, wallet);
  return wallet;
}

export function keepWalletAccount({ accounts }: Wallet, typed: MobilePaymentAccount, emailAddress: string): void {
  if (typed.isDefault) for (const other of accounts) other.is_default = false;
  accounts.push({
    id: accounts.length + 1,
    unique_id: `wallet-${typed.mobileAccountNo ?? ''}`,
    mobile_account_no: typed.mobileAccountNo ?? '',
    email_address: emailAddress,
    is_default: typed.isDefault ?? false,
  });
}

/** Codes to type at the checkout. Each member can use each once. */
export const voucherCodes = [
  { code: 'WELCOME500', country_id: 167, id: 8001, value: 500, min_amount: 2000, on_hold: 0 },
  { code: 'SUMMER150', country_id: 167, id: 8002, value: 150, min_amount: 500, on_hold: 0 },
  { code: 'LATER1000', country_id: 167, id: 8003, value: 1000, min_amount: 5000, on_hold: 1 },
  { code: 'HELLO5', country_id: 233, id: 8004, value: 5, min_amount: 20, on_hold: 0 },
];

export interface PrintedVoucher {
  readonly serial_no: string;
  /** What it takes off, in rupees. */
  readonly short_detail: string;
  isUsed: boolean;
}

/** Vouchers on paper, to be scanned. Each works once; the app leaves out the dash of the printed "SAVE-50 NOW". */
export const printedVouchers: PrintedVoucher[] = [
  { serial_no: 'LUMAVO2027', short_detail: '500', isUsed: false },
  { serial_no: 'SAVE50 NOW', short_detail: '50', isUsed: false },
  { serial_no: 'TEA4TWO', short_detail: '250', isUsed: true },
];
