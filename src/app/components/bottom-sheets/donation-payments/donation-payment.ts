import { effect, inject, signal, untracked } from '@angular/core';
import { Observable } from 'rxjs';

import { PaymentFlow } from '../../../common-components/payment/payment-flow';
import { PlaceProfile } from '../../../common-components/payment/payment-profile';
import { Refusal, unlessRefused } from '../../../helpers/accepted';
import { namesSum, onlyLike } from '../../../helpers/payments/arrived';
import {
  donationByCard,
  donationByRequest,
  donationByTransfer,
  Means,
  Payer,
} from '../../../helpers/payments/payment-bodies';
import { Way } from '../../../helpers/payments/ways';
import { Payable } from '../../../models/payable.model';
import { PaymentServiceModel } from '../../../models/payments.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { channelPayments } from '../../../services/payments/channel-payments';
import { DonationChoice } from './donation-choice';

/** What differs between the sheet and the pages in which members donate. */
interface DonationTerms extends PlaceProfile {
  /** What the donation is for; undefined until the member can donate to it. */
  readonly content: () => Payable | undefined;
  /** Nothing is offered: the member types the amount. */
  readonly isFree?: () => boolean;
  readonly servicesIn: (countryID: number) => Observable<Reply<PaymentServiceModel[] | null>>;
  /**
   * What happens by itself to the first payment service: it is `chosen`, or `taken`, so that the payment also goes on with it.
   * That saves time for members who are in a live session.
   */
  readonly firstService: () => 'chosen' | 'taken' | undefined;
  /** Whether payments by card are marked as tests. */
  readonly isTest: () => boolean;
  /** Tells others of a donation by card: "Rs. 500 for a warm meal." */
  readonly announce?: (donation: string) => void;
}

/** A donation from the choice of its amount to the thanks: `protected readonly donation = donationPayment({ … })`. */
export function donationPayment(terms: DonationTerms) {
  const api = inject(ApiService);
  const channel = channelPayments(() => terms.content()?.channelID, terms.purpose, terms.servicesIn);
  /** The member has chosen an amount before the first payment service was known. */
  const isAwaited = signal(false);

  const choice = new DonationChoice(terms.content, terms.isFree, () => {
    isAwaited.set(terms.firstService() === 'taken');
    flow.begin();
  });

  const flow: PaymentFlow = new PaymentFlow({
    first: 'start',
    requestLabel: 'Submit',
    things: () => {
      const { postID, contentID } = terms.content() ?? {};
      return [`donation to ${postID && String(postID) !== '0' ? postID : (contentID ?? '')}`];
    },
    channelID: () => terms.content()?.channelID ?? 0,
    amount: () => choice.chosen().amount,
    sources: [],
    pay,
    history: (memberID, sum) =>
      api.GetMemberDonationHistory(memberID).pipe(onlyLike(({ details }) => namesSum(details, sum))),
    isListedBySum: true,
    listedUnder: 'Donations',
    paid,
    ...channel,
    ...terms,
  });

  function pay(payer: Payer, means: Means) {
    const content = terms.content();
    if (!content) throw new Refusal('Please sign in.');
    const donation = { ...content, ...choice.chosen(), currency: channel.currency() };
    if ('card' in means) return api.PayDonation(donationByCard(payer, donation, means.card, terms.isTest()));
    const account = 'account' in means ? means.account : '';
    const body = terms.isTransferred ? donationByTransfer : donationByRequest;
    return api
      .SaveDonationInfo(body(payer, donation, account))
      .pipe(unlessRefused('warning', 'An error occured. Please try again.'));
  }

  function paid(way: Way | undefined): void {
    if (way !== 'card') return;
    localStorage.setItem('is_card_verified', '0');
    const { amount, notes } = choice.chosen();
    terms.announce?.(`${channel.currency()} ${amount}${notes ? ` for ${notes}` : ''}.`);
  }

  effect(() => {
    const [first] = channel.services.rows();
    const becomes = terms.firstService();
    const isDue = becomes === 'taken' ? isAwaited() && flow.stage() === 'services' : becomes && !flow.service();
    if (!first || !isDue) return;
    untracked(() => {
      isAwaited.set(false);
      flow.selectPaymentService(first);
      if (becomes === 'taken') flow.selectPaymentMethod();
    });
  });

  return { currency: channel.currency, choice, flow };
}
