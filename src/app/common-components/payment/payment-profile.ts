import { Observable } from 'rxjs';

import { Refusal } from '../../helpers/accepted';
import { Means, Payer } from '../../helpers/payments/payment-bodies';
import { Purpose, Way } from '../../helpers/payments/ways';
import { PaymentSource } from '../../models/cart.model';
import { Reply } from '../../models/reply.model';
import { PaymentServices } from '../../services/payments/channel-payments';
import { Source } from '../figure.component';

/** Where the member is. At the start, and when it is paid, the screen shows its own content, else `app-payment`. */
export type Stage =
  | 'start'
  | 'services'
  | 'loading'
  | 'cards'
  | 'newCard'
  | 'wallets'
  | 'newWallet'
  | 'paying'
  | 'walletRefused'
  | 'unknown'
  | 'paid';

/** What is special about one use of the flow, such as donations or tickets. */
export interface PaymentProfile {
  /** The stage to which a step back leads in the end. */
  readonly first: 'start' | 'services';
  /** Where a step back from the cards or accounts leads: to the services, unless it says otherwise. */
  readonly beforeMeans?: 'start' | 'services';
  readonly purpose: () => Purpose;
  /** Whether the app is paid in, or a page of its web deployment. */
  readonly source: PaymentSource;
  /** What is paid for, told from all else that the member could pay for: an event, a film, each product of an order. */
  readonly things: () => readonly string[];
  readonly services: PaymentServices;
  /** The channel that is paid. The back end is asked for the saved cards and accounts by it. */
  readonly channelID: () => number;
  readonly currency: () => string;
  /** The very amount that the request carries. */
  readonly amount: () => number | string;
  /** What the amount comes from. Until all of it is known, there is nothing to pay. */
  readonly sources: readonly Source[];
  /** What the payment is found by at its service: four digits, unless it says otherwise. */
  readonly newReference?: () => string;
  /** What the button says that sends a request. */
  readonly requestLabel?: string;
  /** Where others send a request, members transfer the money by themselves, and type the reference of the transfer. */
  readonly isTransferred?: boolean;
  /** What the service for bank cards is called. */
  readonly cardLabel?: () => string | undefined;
  /** Stands above the saved accounts of a wallet. */
  readonly accountsHeading?: string;
  /** Refuses what can't be paid, or not with the chosen service: when the member goes on with that, and before the payment. */
  readonly check?: () => Promise<void>;
  /** Whether the member is asked once more before a payment in this way, as before each from a wallet or its cash. */
  readonly asksBefore?: (way: Way) => boolean;
  /** What the member reads when something is missing in a typed card or wallet account, or the account of a request. */
  readonly incomplete?: { readonly card?: Refusal; readonly wallet?: Refusal; readonly account?: Refusal };
  readonly pay: (payer: Payer, means: Means) => Observable<Reply>;
  /**
   * What the member has paid of this sum for these things. Each payment that has arrived adds a row: by that it is found when
   * it got no answer.
   */
  readonly history: (memberID: number, sum: number, things: readonly string[]) => Observable<Reply<unknown[]>>;
  /** The `history` only tells sums, not what was paid for: all donations of one sum look alike. */
  readonly isListedBySum?: boolean;
  /** Where members find that list in the menu. */
  readonly listedUnder: string;
  readonly paid?: (way: Way | undefined) => void;
  /** An earlier payment for it has turned out to have arrived, and nothing was paid now. */
  readonly paidBefore?: () => void;
  /** The payment was refused: what it was about may have changed, and is loaded again. */
  readonly refused?: () => void;
  /** Whether the member sees the payment now. For pages, which stay alive while another one covers them. */
  readonly isHere?: () => boolean;
}

/** What differs between the places where the same thing is paid, such as a sheet of the app and a payment page. */
export type PlaceProfile = Pick<
  PaymentProfile,
  'beforeMeans' | 'cardLabel' | 'incomplete' | 'isTransferred' | 'newReference' | 'purpose' | 'requestLabel' | 'source'
>;
