import { PaymentService, PaymentServiceModel } from '../../models/payments.model';

/**
 * How a service takes money: from a card that is verified before; from an Easypaisa wallet, whose owner approves it there; by
 * a request to the account there that the member names; from the cash in the member's e-wallet, at once; or by the courier.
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

/** What is paid for, and in which way each kind of service takes money for it. What is not named here shows nowhere. */
const purposes = {
  donation,
  liveDonation: { ...donation, walletCash: 'cash', cashOnDelivery: 'courier' },
  /** On a page, for who has an iPhone. */
  liveDonationOnPage: { ...donation, walletCash: 'cash', cashOnDelivery: 'request' },
  /** Tickets and videos. */
  content: { ...content, walletCash: 'cash' },
  contentOnPage: content,
  goods: { ...content, walletCash: 'cash', cashOnDelivery: 'courier' },
} satisfies Record<string, Partial<Record<Kind, Way>>>;

export type Purpose = keyof typeof purposes;

/** Undefined where the service can't pay for this. Those that the app does not know by their ids collect by themselves. */
export function wayOf({ id, isCreditCard }: PaymentServiceModel, purpose: Purpose): Way | undefined {
  const ways: Partial<Record<Kind, Way>> = purposes[purpose];
  return ways[isCreditCard ? 'card' : (kinds[id] ?? 'collecting')];
}

/**
 * Those of a country's services that can pay for this. The cash in an e-wallet is in the currency of its member's region, and
 * pays nothing in any other.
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
