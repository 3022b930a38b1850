/*
 * Keeps the wallets of the members in memory: coins, cash, saved mobile accounts, vouchers and the
 * last withdrawal. A wallet is made from the seeds when walletOf is first asked for it, and the
 * same object is handed out and changed from then on. Withdrawals wait in one of two statuses
 * until decideWithdrawal settles them. The voucher codes and the printed vouchers are lists of
 * their own, shared by all members.
 */
import { eMarketplacestatus as Status } from '../../src/app/models/marketplace-status.model.ts';
import type { MobilePaymentAccount, SavedWalletAccount } from '../../src/app/models/payments.model.ts';
import type { BonusVoucher } from '../../src/app/models/user.model.ts';
import type {
  CoinsRedeemPolicy,
  EwalletBalance,
  RedeemCoinRate,
  RedeemRequestModel,
} from '../../src/app/models/wallet.model.ts';
import type { Account } from './accounts.ts';
import { media } from './media.ts';
import { fromNow } from './people.ts';
import { settledMember } from './ready-made.ts';

/** A second status of withdrawals that wait. The app has no name for it. */
const IN_PAYMENT = 34;

/** The settled member has used this voucher. */
const USED_VOUCHER = 8005;

/**
 * With a coin_price of 0.5, 40 coins are worth 20 in region 167.
 */
export const coinRates: RedeemCoinRate[] = [
  { regionID: 167, coin_price: 0.5 },
  { regionID: 233, coin_price: 0.01 },
];

/** The rules for paying with coins, by region. In all other regions, coins buy nothing. */
export const coinPolicies: Record<string, CoinsRedeemPolicy[]> = {
  167: [
    { min_value: 500, max_value: 4999, percentage: 5 },
    { min_value: 5000, max_value: 49_999, percentage: '10' },
    { min_value: 50_000, max_value: 10_000_000, percentage: 2 },
  ],
  233: [{ min_value: 10, max_value: 100_000, percentage: 5 }],
};

/** What a member has, apart from bank cards. */
interface Wallet {
  balance: EwalletBalance;
  accounts: SavedWalletAccount[];
  vouchers: BonusVoucher[];
  usedVouchers: Set<number>;
  /**
   * Null for a member who has not asked for any money. There is room for one withdrawal only, so a
   * newer one takes the place of the last.
   */
  withdrawal: RedeemRequestModel | null;
}

/** What the ready-made members have, and the state of their last withdrawal. All others have almost nothing. */
const seeds: Partial<Record<string, { coins: number; cash: number; status?: number; remarks?: string }>> = {
  amina: { coins: 1250, cash: 21_500, status: Status.Approved },
  emre: { coins: 100, cash: 49.99 },
  fatima: { coins: 0, cash: 50, status: IN_PAYMENT, remarks: 'The transfer takes two days' },
  george: { coins: 100, cash: 340, status: Status.Rejected, remarks: 'The account belongs to somebody else' },
  helpinghands: { coins: 40, cash: 120, status: Status.Pending },
};

/**
 * The key is the account object itself, so a copy of an account would get a second wallet.
 */
const wallets = new Map<Account, Wallet>();

/**
 * A pattern that walletOf copies for each seeded withdrawal. The copy matters because
 * decideWithdrawal writes into the object it finds.
 */
const withdrawal = {
  amount: 50,
  payment_service_id: 3,
  payment_service_customer_id: '03001234567',
  redeem_type_id: 1,
  device_id: '',
};

const pictures = { image: media('adverts/banner-new-season.jpg'), icon: media('adverts/banner-new-season.jpg') };

/**
 * Callers may change what they get: it is the stored wallet, not a copy, and later calls return it
 * with those changes.
 */
export function walletOf(account: Account): Wallet {
  const known = wallets.get(account);
  if (known) return known;
  const { id: member_id, bonusVouchers = [] } = account.user.memberInfo;
  const isSettled = account === settledMember;
  // A user name without a seed starts with 40 coins, no cash and, as there is no status, no
  // withdrawal.
  const { coins, cash, status, remarks } = seeds[account.user.userName] ?? { coins: 40, cash: 0 };
  // The voucher's own fields are spread last, so they win over the default on_hold and the
  // pictures.
  const wallet: Wallet = {
    balance: {
      coins,
      cash,
      coins_expires_on: new Date(fromNow(24 * 60)).toDateString(),
      on_hold_coins: isSettled ? 75 : 0,
      on_hold_cash: isSettled ? 300 : 0,
      on_hold_coins_expiry_days: 14,
    },
    accounts: [],
    vouchers: bonusVouchers.map((voucher) => ({
      on_hold: false,
      ...pictures,
      ...voucher,
    })),
    usedVouchers: new Set(isSettled ? [USED_VOUCHER] : []),
    withdrawal: status ? { ...withdrawal, member_id, status_id: status, remarks: remarks ?? null } : null,
  };
  if (isSettled) {
    // The first account becomes the default. The second comes without isDefault and leaves it so.
    keepWalletAccount(wallet, { mobileAccountNo: '03001234567', isDefault: true }, account.user.emailAddress);
    keepWalletAccount(wallet, { mobileAccountNo: '03219876543' }, account.user.emailAddress);
    for (const on_hold of [false, false, true]) {
      // The id is taken from the length before the push, so each voucher gets the next number.
      // After two bonus vouchers, these three would be 9103, 9104 and 9105, the last of them on
      // hold.
      wallet.vouchers.push({ id: 9101 + wallet.vouchers.length, voucher_type_id: 2, on_hold, ...pictures });
    }
  }
  wallets.set(account, wallet);
  return wallet;
}

export function isWaiting({ withdrawal }: Wallet): boolean {
  return withdrawal?.status_id === Status.Pending || withdrawal?.status_id === IN_PAYMENT;
}

export function waitingWithdrawals(): { account: Account; withdrawal: RedeemRequestModel }[] {
  // Looks only through wallets that walletOf has already made; a seeded withdrawal shows up here
  // once its wallet has been asked for.
  return [...wallets].flatMap(([account, wallet]) =>
    wallet.withdrawal && isWaiting(wallet) ? [{ account, withdrawal: wallet.withdrawal }] : [],
  );
}

/** The money of a rejected withdrawal goes back into the wallet. */
export function decideWithdrawal(account: Account, isApproved: boolean): void {
  const { balance, withdrawal } = walletOf(account);
  // Without a withdrawal there is nothing to decide, and the balance stays as it is.
  if (!withdrawal) return;
  withdrawal.status_id = isApproved ? Status.Approved : Status.Rejected;
  withdrawal.remarks = isApproved ? null : 'The account was not found';
  // Seeded withdrawals are not always matched by cash on hold, so the amount must not fall below
  // zero. With 120 in cash and nothing on hold, a rejected withdrawal of 50 leaves 0 on hold and
  // 170 in cash.
  balance.on_hold_cash = Math.max(0, balance.on_hold_cash - withdrawal.amount);
  if (!isApproved) balance.cash += withdrawal.amount;
}

export function keepWalletAccount({ accounts }: Wallet, typed: MobilePaymentAccount, emailAddress: string): void {
  // Clears the earlier default before the new account is added, so that two are never the default
  // at once.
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
  { code: 'SPRING250', country_id: 167, id: USED_VOUCHER, value: 250, min_amount: 500, on_hold: 0 },
  { code: 'HELLO5', country_id: 233, id: 8004, value: 5, min_amount: 20, on_hold: 0 },
];

export interface PrintedVoucher {
  readonly serial_no: string;
  /** The discount in rupees. */
  readonly short_detail: string;
  /**
   * The one field that can be written, so that the use of a voucher can be noted in the shared
   * list.
   */
  isUsed: boolean;
}

/** Vouchers on paper, to be scanned. Each works once; the app leaves out the dash of the printed "SAVE-50 NOW". */
export const printedVouchers: PrintedVoucher[] = [
  { serial_no: 'LUMAVO2027', short_detail: '500', isUsed: false },
  { serial_no: 'SAVE50 NOW', short_detail: '50', isUsed: false },
  { serial_no: 'TEA4TWO', short_detail: '250', isUsed: true },
];
