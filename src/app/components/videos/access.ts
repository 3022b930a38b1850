import { eMarketplacestatus as Status } from '../../models/marketplace-status.model';
import { VideoPurchaseState } from '../../models/video.model';

/** Covers a paid video when its free preview has ended. */
export interface Paywall {
  readonly message: string;
  /** What the member can do about it: buy the video, write to its owner, or both. */
  readonly offers: 'buy' | 'contact' | 'both';
}

/** What the member may watch of a video. */
export interface Access {
  /** How far the uploaded file is processed; empty when it is done. */
  readonly processing: string;
  /** Missing when the whole video may be watched. */
  readonly paywall?: Paywall;
  /** Until then the video is free, in milliseconds since 1970. */
  readonly previewEnd?: number;
  readonly price: number;
}

/** Nothing is known yet: the video plays. */
export const unknownAccess: Access = { processing: '', price: 0 };

const forSale: Paywall = { message: 'This is a paid video. Please buy to watch full video', offers: 'buy' };
const beingChecked: Paywall = {
  message: 'Your payment is under verification process. Full video will be available once your payment is approved.',
  offers: 'contact',
};
/** By the state of the member's payment. */
const paywalls: Partial<Record<number, Paywall>> = {
  [Status.Verified]: {
    message: 'Your payment is verified but video is pending approval from channel owner.',
    offers: 'contact',
  },
  [Status.UnconfirmedPayment]: beingChecked,
  [Status.Rejected]: { message: 'Your payment was rejected.', offers: 'both' },
};

function paywallFor({ isPaidContent, isPurchased, paymentStatusID }: VideoPurchaseState): Paywall | undefined {
  if (!isPaidContent || (isPurchased && paymentStatusID === Status.Approved)) return undefined;
  return isPurchased ? (paywalls[paymentStatusID] ?? forSale) : forSale;
}

/** The member has just paid. Until the back end has answered, nobody knows more than that, and nothing is for sale. */
export function accessAfterPayment(before: Access): Access {
  return before.paywall ? { ...before, paywall: beingChecked } : before;
}

/**
 * The access after another answer of the back end. The preview runs by the clock, from the first answer that limits the video.
 * Later answers can only shorten it.
 */
export function accessAfter(before: Access, state: VideoPurchaseState, now: number): Access {
  const { freeVideoLength, isProcessing, price, processingPct } = state;
  if (isProcessing) return { ...before, price, processing: `Processing video file ${processingPct}%` };
  const paywall = paywallFor(state);
  if (!paywall) return { price, processing: '' };
  const end = now + 1000 * freeVideoLength;
  return { price, processing: '', paywall, previewEnd: Math.min(end, before.previewEnd ?? end) };
}
