/*
 * Checks the rules that turn an answer of the back end into what a member may watch. The first
 * table starts from unknownAccess and looks at the offer of the paywall and the end of the
 * preview. The later cases start from a preview that is already running and check what another
 * answer may change. The clock is passed in as a number, so no test has to wait.
 */
import { eMarketplacestatus as Status } from '../../models/marketplace-status.model';
import { VideoPurchaseState } from '../../models/video.model';
import { Access, accessAfter, unknownAccess } from './access';

const now = Date.now();
/**
 * The base of the cases: a paid video that nobody has bought, with a preview of 10 seconds. Each
 * case spreads its own fields over it.
 */
const paid: VideoPurchaseState = {
  isPaidContent: true,
  price: 150,
  freeVideoLength: 10,
  videoID: 1,
  isProcessing: false,
  processingPct: 100,
  isPurchased: false,
  paymentStatusID: 0,
};
const bought = (paymentStatusID: number) => ({ isPurchased: true, paymentStatusID });

it.each([
  { state: { isPaidContent: false }, offers: undefined, why: 'it is free' },
  { state: bought(Status.Approved), offers: undefined, why: 'it is bought' },
  { state: bought(Status.Verified), offers: 'contact', why: 'its owner has to approve the payment' },
  { state: bought(Status.UnconfirmedPayment), offers: 'contact', why: 'the payment is being checked' },
  { state: bought(Status.Rejected), offers: 'both', why: 'the payment was rejected' },
  { state: bought(Status.Cancelled), offers: 'buy', why: 'any other payment is none' },
  { state: { paymentStatusID: Status.Approved }, offers: 'buy', why: 'a state without a payment is none' },
])('puts up a paywall that offers $offers: $why', ({ state, offers }) => {
  const { paywall, previewEnd } = accessAfter(unknownAccess, { ...paid, ...state }, now);
  expect(paywall?.offers).toBe(offers);
  // Without an offer, the && yields undefined, so a video without a paywall must not have an end
  // of the preview either. Otherwise 10 seconds make now + 10 000.
  expect(previewEnd).toBe(offers && now + 10_000);
});

/**
 * The first answer came 5 seconds ago, so this preview ends at now + 5000. The same answer now
 * would give now + 10 000, and the earlier end has to win.
 */
const preview = accessAfter(unknownAccess, paid, now - 5000);

it.each<{ state: Partial<VideoPurchaseState>; changed: Partial<Access>; why: string }>([
  { state: {}, changed: {}, why: 'another answer does not extend the preview' },
  { state: { freeVideoLength: 0 }, changed: { previewEnd: now }, why: 'a shorter preview ends earlier' },
  {
    state: { isProcessing: true, processingPct: 40, isPaidContent: false },
    changed: { processing: 'Processing video file 40%' },
    why: 'an upload that is being processed changes nothing else',
  },
])('follows the next answer: $why', ({ state, changed }) => {
  expect(accessAfter(preview, { ...paid, ...state }, now)).toEqual({ ...preview, ...changed });
});

it('forgets the preview of a video that was bought meanwhile', () => {
  // The expected object has neither paywall nor previewEnd: toEqual fails if one of them is
  // carried over from before.
  expect(accessAfter(preview, { ...paid, ...bought(Status.Approved) }, now)).toEqual({ price: 150, processing: '' });
});
