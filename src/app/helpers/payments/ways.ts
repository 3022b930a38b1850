import { PaymentService, PaymentServiceModel } from '../../models/payments.model';

/**
 * How a payment service takes money:
 * - `card`: from a card, after its security code was checked
 * - `wallet`: from an Easypaisa wallet, whose owner approves the payment there
 * - `request`: the service asks for the money at the account that the member names
 * - `cash`: at once from the cash in the member's e-wallet
 * - `courier`: the courier takes it
 */
export type Way = 'card' | 'wallet' | 'request' | 'cash' | 'courier';

type Kind = 'card' | 'easypaisa' | 'walletCash' | 'cashOnDelivery' | 'collecting';

const kinds: Partial<Record<number, Kind>> = {
  [PaymentService.easypaisa]: 'easypaisa',
  [PaymentService.walletCash]: 'walletCash',
  [PaymentService.cashOnDelivery]: 'cashOnDelivery',
};

const donation = { card: 'card', easypaisa: 'request', collecting: 'request' } as const;
const content = { card: 'card', easypaisa: 'wallet', collecting: 'request' } as const;

/** What can be paid for, and how each kind of service takes money for it. A kind that is missing here is not offered. */
const purposes = {
  donation,
  liveDonation: { ...donation, walletCash: 'cash', cashOnDelivery: 'courier' },
  /** Donations to a live session on a payment page for iOS. */
  liveDonationOnPage: { ...donation, walletCash: 'cash', cashOnDelivery: 'request' },
  /** Tickets and videos. */
  content: { ...content, walletCash: 'cash' },
  contentOnPage: content,
  goods: { ...content, walletCash: 'cash', cashOnDelivery: 'courier' },
} satisfies Record<string, Partial<Record<Kind, Way>>>;

export type Purpose = keyof typeof purposes;

/** Undefined if the service can't pay for this. A service whose id is not in `kinds` takes payment requests. */
export function wayOf({ id, isCreditCard }: PaymentServiceModel, purpose: Purpose): Way | undefined {
  const ways: Partial<Record<Kind, Way>> = purposes[purpose];
  return ways[isCreditCard ? 'card' : (kinds[id] ?? 'collecting')];
}

/**
 * The services of a country that can pay for this. The cash in the member's e-wallet is in the currency of their own region, so
 * it can only be used there.
 */
export function servicesFor(
  purpose: Purpose,
  services: readonly PaymentServiceModel[],
  isOwnRegion: boolean,
): PaymentServiceModel[] {
  return services.filter((service) => {
    const way = wayOf(service, purpose);
    return way && (way !== 'cash' || isOwnRegion);
  });
}
