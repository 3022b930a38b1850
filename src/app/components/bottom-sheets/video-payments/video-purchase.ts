import { computed, inject, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { GlobalConstants } from '../../../../environments/environment';
import { PaymentFlow } from '../../../common-components/payment/payment-flow';
import { PlaceProfile } from '../../../common-components/payment/payment-profile';
import { Refusal } from '../../../helpers/accepted';
import { isSum, onlyLike } from '../../../helpers/payments/arrived';
import { videoPayment, videoRequest } from '../../../helpers/payments/payment-bodies';
import { eMarketplacestatus as Status } from '../../../models/marketplace-status.model';
import { Payable } from '../../../models/payable.model';
import { PurchasedVideo } from '../../../models/purchase.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedValue } from '../../../services/lists/loaded-value';
import { channelPayments } from '../../../services/payments/channel-payments';

/** Paid, or about to be. */
const paid: readonly number[] = [Status.Approved, Status.Verified, Status.UnconfirmedPayment];

/** What differs between the sheet and the page in which videos are bought. */
interface VideoTerms extends PlaceProfile {
  /** The video; undefined until the member can pay. */
  readonly content: () => Required<Payable> | undefined;
  /** The price, as the screen or link that leads here has it. After a refusal, the back end is asked for it. */
  readonly price: () => number | string;
}

/** Pay per view: `protected readonly purchase = videoPurchase({ … })`. Nobody pays for what is theirs already. */
export function videoPurchase(terms: VideoTerms) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const channel = channelPayments(() => terms.content()?.channelID, terms.purpose);

  const stateOf = ({ contentID }: Payable) => api.GetVideosByIdentifierID(String(contentID), authentication.memberID);
  const refusals = signal(0);
  const latest = loadedValue(
    () => refusals() || undefined,
    () => stateOf(content()),
  );
  const price = computed(() => String(latest()?.price ?? terms.price()));

  function content(): Required<Payable> {
    const video = terms.content();
    if (!video) throw new Refusal('Please sign in.');
    return video;
  }

  const flow = new PaymentFlow({
    first: 'services',
    things: () => [`film ${terms.content()?.postID ?? ''}`],
    channelID: () => terms.content()?.channelID ?? 0,
    amount: price,
    sources: [latest],
    refused: () => refusals.update((count) => count + 1),
    /** It may have been bought on another device meanwhile. Without an answer nobody knows. */
    check: async () => {
      const { status, data } = await firstValueFrom(stateOf(content()));
      if (status !== 'success' || !data.isPurchased || !paid.includes(data.paymentStatusID)) return;
      GlobalConstants.reloadVideo = true;
      throw new Refusal('You have bought this video already.');
    },
    pay: (payer, means) => {
      const video = { ...content(), payable: price() };
      return 'account' in means && means.account
        ? api.SaveDonationInfo(videoRequest(payer, video, means.account))
        : api.MakePayment(videoPayment(payer, video, means));
    },
    history: (memberID, sum) => {
      const bought = String(content().postID);
      const isLike = ({ postID, amount }: PurchasedVideo) => postID === bought && isSum(amount, sum);
      return api.GetPurchasedVideosDetail(memberID).pipe(onlyLike(isLike));
    },
    listedUnder: 'My Orders',
    paid: () => (GlobalConstants.reloadVideo = true),
    paidBefore: () => (GlobalConstants.reloadVideo = true),
    ...channel,
    ...terms,
  });

  return { currency: channel.currency, price, flow };
}
