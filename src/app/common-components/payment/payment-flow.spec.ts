/*
 * Drives the payment flow against a mocked back end and checks that nobody pays twice for the
 * same. Tests choose a service, start the payment and wait until the flow is no longer busy. `pay`
 * decides what the back end answers, `answer` what the member says in dialogs, and `listed` how
 * many payments the history shows. Flows made in one test share the lock, the notes and the local
 * storage, as sheets and pages of one app do.
 */
import { TestBed } from '@angular/core/testing';
import { defer, NEVER, Observable, of, Subject, switchMap, throwError, timer } from 'rxjs';

import { Refusal } from '../../helpers/accepted';
import { PaymentServiceModel } from '../../models/payments.model';
import { Reply } from '../../models/reply.model';
import { UserModel } from '../../models/user.model';
import { Phone } from '../../native/phone';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { PaymentServices } from '../../services/payments/channel-payments';
import { PaymentLock } from '../../services/payments/payment-lock';
import { PaymentNotes } from '../../services/payments/payment-notes';
import { Offline, UnknownOutcome } from '../../services/rest-client';
import { SharedService } from '../../services/shared.service';
import { PaymentFlow } from './payment-flow';
import { PaymentProfile } from './payment-profile';

/**
 * The replies fall into three kinds: accepted, clearly not paid (`refusal`, `unsent`), and open
 * (`lost`, `broken`), where the flow has to look into the history.
 */
const success = (data: unknown = null) => of({ status: 'success', message: '', data } as Reply<never>);
const refusal = of({ status: 'error', message: 'Your bank has declined the card.', data: null });
const lost = throwError(() => new UnknownOutcome());
const unsent = throwError(() => new Offline());
const broken = throwError(() => 'Internal Server Error');

/**
 * The flow derives the way to pay from the id: in these tests 11 is a card, 3 a wallet, 4 a
 * request and 13 the courier.
 */
const service = (id: number) => ({ id, serviceName: 'JazzCash', isCreditCard: id === 11 }) as PaymentServiceModel;
const cards = { cards: [{ id: 1, unique_id: 'card-1', is_default: true }, { id: 2 }] };

const member = (id: number) => ({ id, userName: 'amina', memberInfo: { id: id + 4000 } }) as UserModel;

/** What the member answers in dialogs: the security code of a card, or yes. */
let answer: unknown;
/**
 * Its calls count the payments that were put together for sending.
 */
let pay: ReturnType<typeof vi.fn<(...given: unknown[]) => Observable<Reply>>>;
/**
 * The length of the history. Raising it is how a test lets a payment arrive.
 */
let listed: number;
const closeAll = vi.fn();

beforeEach(() => {
  // Without a signed-in member the flow refuses with "Please sign in."
  localStorage.setItem('currentUser', JSON.stringify(member(1001)));
  answer = '123';
  listed = 2;
  pay = vi.fn(() => success());
  TestBed.configureTestingModule({
    providers: [
      { provide: Phone, useValue: {} },
      { provide: Dialogs, useValue: { open: () => Promise.resolve(answer), closeAll } },
      {
        provide: ApiService,
        useValue: {
          // The list comes as a JSON string within the reply, so it is stringified here, too.
          GetMemberCreditCards: () => success(JSON.stringify(cards)),
          // A refused list counts as an empty one and leads to the stage `newWallet`.
          GetUsersEasyPaisaAccounts: () => refusal,
        },
      },
    ],
  });
});
// Notes of open payments are kept in the local storage. Left there, they would make the next test
// ask its member about them.
afterEach(() => {
  localStorage.clear();
  vi.restoreAllMocks();
});

/**
 * Stands for a newly opened sheet or page. The injection context is needed because the flow calls
 * `inject` in its fields; its `DestroyRef` ends with the test module.
 */
function newRoad(change: Partial<PaymentProfile> = {}): PaymentFlow {
  return TestBed.runInInjectionContext(
    () =>
      new PaymentFlow({
        first: 'services',
        things: () => ['a thing'],
        services: {} as PaymentServices,
        channelID: () => 20_001,
        currency: () => 'Rs.',
        // With an empty `sources` the sum counts as known, since `every` holds for an empty list.
        amount: () => 500,
        sources: [],
        newReference: () => '0042',
        purpose: () => 'goods',
        source: 'Mobile',
        pay,
        // Reads `listed` at each call, so an entry added later is found by the next look.
        history: () => success(Array.from({ length: listed })),
        listedUnder: 'My Orders',
        ...change,
      }),
  );
}

/**
 * Stops where a saved card can be paid with. Waiting for `busy` matters as well: a payment started
 * before the task has ended would not run.
 */
async function toCards(flow = newRoad()): Promise<PaymentFlow> {
  flow.selectPaymentService(service(11));
  flow.selectPaymentMethod();
  await vi.waitUntil(() => flow.stage() === 'cards' && !flow.busy());
  return flow;
}

// Service 4 stays at "services" because `paymentServiceCustomerID` is empty, which `payByRequest`
// refuses before it sends anything.
it.each([
  { id: 11, label: 'Next', stage: 'cards', why: 'a saved card can pay' },
  { id: 3, label: 'Next', stage: 'newWallet', why: 'there is no saved account' },
  { id: 13, label: 'Proceed', stage: 'paid', why: 'there is nothing to ask' },
  { id: 4, label: 'Send Payment Request', stage: 'services', why: 'the account there is missing' },
])('leads from service $id by "$label" to the stage "$stage": $why', async ({ id, label, stage }) => {
  const flow = newRoad();
  flow.selectPaymentService(service(id));
  expect(flow.nextLabel()).toBe(label);
  flow.selectPaymentMethod();
  await vi.waitUntil(() => !flow.busy());
  expect(flow.stage()).toBe(stage);
});

// `more` is what the history gains when the request leaves. With `lost`, it alone decides between
// "paid" and "unknown".
it.each([
  { reply: success(), more: 1, stage: 'paid', said: '', why: 'it was accepted' },
  { reply: refusal, more: 0, stage: 'cards', said: 'Your bank has declined the card.', why: 'another card may do' },
  { reply: unsent, more: 0, stage: 'cards', said: new Offline().message, why: 'nothing has left the phone' },
  { reply: lost, more: 1, stage: 'paid', said: '', why: 'the history has it, although no answer came' },
  { reply: lost, more: 0, stage: 'unknown', said: '', why: 'nobody knows' },
  { reply: broken, more: 0, stage: 'unknown', said: '', why: 'the bank may have been asked before it broke' },
])(
  'sends a payment once, whatever the finger does, and ends in "$stage": $why',
  async ({ reply, more, stage, said }) => {
    const flow = await toCards();
    // The flow puts the request together before it notes the state of the history, and subscribes
    // afterwards. `defer` lets `listed` rise only at the subscription, as a real payment would.
    pay.mockReturnValue(
      defer(() => {
        listed += more;
        return reply;
      }),
    );
    flow.payWithSavedCard();
    flow.payWithSavedCard();
    await vi.waitUntil(() => !flow.busy());
    flow.payWithSavedCard();
    // Back at the cards, another payment is allowed, so the count is checked for the other stages
    // only.
    if (stage !== 'cards') expect(pay).toHaveBeenCalledTimes(1);
    expect([flow.stage(), flow.refusal()]).toEqual([stage, said]);
  },
);

/** Pays the courier in cash. That needs no dialog, so any dialog asks whether to pay again. */
async function payInCash(flow = newRoad()): Promise<PaymentFlow> {
  // The time limit is longer than the usual one because a payment without an answer is looked for
  // in the history before the flow gives up.
  flow.selectPaymentService(service(13));
  flow.selectPaymentMethod();
  await vi.waitUntil(() => !flow.busy(), { timeout: 5000 });
  return flow;
}

// The look for the earlier payment has to come before `check`, which would otherwise refuse for
// lack of cash and hide that the first 500 have arrived.
it.each([{ where: 'in the same sheet' }, { where: 'in a new one', isNew: true }])(
  'finds a payment without an answer before the next try $where, whatever is due or refused by now',
  async ({ isNew }) => {
    let amount = 500;
    const check = vi.fn(() => Promise.resolve());
    const road = () => newRoad({ amount: () => amount, check });
    pay.mockReturnValue(lost);
    const first = await payInCash(road());
    expect(first.stage()).toBe('unknown');
    first.goBack();

    listed++;
    amount = 650;
    check.mockRejectedValue(new Refusal('You do not have sufficient cash.'));
    const next = await payInCash(isNew ? road() : first);
    // The sum is that of the note, 500, although the same now costs 650.
    expect([next.stage(), next.paidSum(), next.earlier()?.way]).toEqual(['paid', 500, 'courier']);
    expect(pay).toHaveBeenCalledTimes(1);

    // The found payment is settled, so a further one is sent without a question.
    pay.mockReturnValue(success());
    expect((await payInCash()).earlier()).toBeUndefined();
    expect(pay).toHaveBeenCalledTimes(2);
  },
);

it.each<{ isAsked: boolean; when: string; meanwhile?: () => unknown }>([
  { isAsked: true, when: 'at once' },
  {
    isAsked: true,
    when: 'after something else for the same sum',
    // The new entry has the same sum but belongs to the other things. It must not pass for the
    // payment without an answer.
    meanwhile: async () => {
      pay.mockReturnValueOnce(success());
      await payInCash(newRoad({ things: () => ['something else'], isListedBySum: true }));
      listed++;
    },
  },
  {
    isAsked: true,
    when: 'after signing out and in again',
    // Signing out does not wipe the note: the same member is still asked.
    meanwhile: () => {
      TestBed.inject(AuthenticationService).logout();
      TestBed.inject(AuthenticationService).keepMember(member(1001));
    },
  },
  {
    isAsked: false,
    when: 'as another member',
    // Notes belong to one member, so the next one pays without a question.
    meanwhile: () => TestBed.inject(AuthenticationService).keepMember(member(1002)),
  },
  {
    isAsked: false,
    when: 'a day later',
    // From here on the clock stands still, 24 hours later, until the spy is restored.
    meanwhile: () => vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 86_400_000),
  },
])('asks before it pays again for what may have been paid: $isAsked $when', async ({ isAsked, meanwhile }) => {
  pay.mockReturnValue(lost);
  const road = () => newRoad({ isListedBySum: true });
  await payInCash(road());
  await meanwhile?.();
  // Forgets the calls but keeps the reply, so later payments get no answer either.
  pay.mockClear();
  answer = false;
  const next = await payInCash(road());
  expect([next.earlier(), pay.mock.calls.length]).toEqual([undefined, isAsked ? 0 : 1]);
  answer = true;
  await payInCash(road());
  // Where nobody was asked, the payment just before was sent and lost as well. The member is now
  // asked about that one and agrees, which makes two.
  expect(pay).toHaveBeenCalledTimes(isAsked ? 1 : 2);
});

// The first entry to appear belongs to the second payment, which was accepted. Only the next one,
// from 3 to 4, can be the lost one.
it('takes no payment for the same from another page for the one that got no answer here', async () => {
  answer = true;
  pay.mockReturnValueOnce(lost);
  const flow = await payInCash();
  const lookAgain = async () => {
    listed++;
    flow.lookAgain();
    await vi.waitUntil(() => !flow.busy());
    return flow.stage();
  };
  expect((await payInCash()).stage()).toBe('paid');
  expect(await lookAgain()).toBe('unknown');
  expect(await lookAgain()).toBe('paid');
});

// The older page settles the first note once more. That must not touch the note of the second
// payment, so the last try still asks, and the count stays at 2.
it('still asks about a payment when an older page finds the one before it a second time', async () => {
  pay.mockReturnValue(lost);
  const older = await payInCash();
  listed++;
  expect((await payInCash()).earlier()?.sum).toBe(500);
  expect((await payInCash()).stage()).toBe('unknown');
  older.lookAgain();
  await vi.waitUntil(() => older.stage() === 'paid');
  answer = false;
  await payInCash();
  expect(pay).toHaveBeenCalledTimes(2);
});

// Paying for the cup alone leaves the plate open: its question is answered with no, so only the
// first two payments were sent.
it('still asks about the rest of an order when a part of it was paid again', async () => {
  const order = (...products: string[]) => payInCash(newRoad({ things: () => products }));
  pay.mockReturnValueOnce(lost);
  await order('cup', 'plate');
  answer = true;
  await order('cup');
  answer = false;
  await order('plate');
  expect(pay).toHaveBeenCalledTimes(2);
});

// After the yes, the flow looks for the noted payment once more before it pays. Here another
// window settles it and the history grows while the question is open.
it('pays nothing again that arrives in another window while the member is asked', async () => {
  pay.mockReturnValueOnce(lost);
  await payInCash();
  const notes = TestBed.inject(PaymentNotes);
  vi.spyOn(TestBed.inject(Dialogs), 'open').mockImplementation(() => {
    notes.of(['a thing']).forEach((note) => notes.settle(note));
    listed++;
    return Promise.resolve(true as never);
  });
  expect((await payInCash()).earlier()?.sum).toBe(500);
  expect(pay).toHaveBeenCalledTimes(1);
});

// The entry added here is that of the first payment, listed late. Since the history is silent
// until the second request leaves, the flow must not mistake this entry for the second payment.
it('does not take an earlier payment for the one that got no answer, while the history is late', async () => {
  let isLate = false;
  const flow = await payInCash(newRoad({ history: () => (isLate ? NEVER : success(Array.from({ length: listed }))) }));
  expect(flow.stage()).toBe('paid');
  listed++;
  flow.begin();
  isLate = true;
  pay.mockReturnValue(
    defer(() => {
      isLate = false;
      return lost;
    }),
  );
  expect((await payInCash(flow)).stage()).toBe('unknown');
});

// The first look asks nothing, because the lock is still taken. The flow therefore has to look
// again in `pay`, right after the second `check`.
it('asks, too, when the last payment ends without an answer just before the next one', async () => {
  const answers = new Subject<Reply>();
  pay.mockReturnValueOnce(answers);
  void payInCash();
  await vi.waitUntil(() => answers.observed);
  answer = false;
  // The first call, from `selectPaymentMethod`, just resolves. The second, from `pay`, ends the
  // other payment without an answer and waits until its lock is free.
  const check = vi
    .fn(async () => {
      answers.error(new UnknownOutcome());
      await vi.waitUntil(() => !TestBed.inject(PaymentLock).isTaken);
    })
    .mockResolvedValueOnce();
  expect((await payInCash(newRoad({ check }))).stage()).toBe('services');
  expect(pay).toHaveBeenCalledTimes(1);
});

// Timers still pending are lost when the real ones return, so the wait for the silent history must
// have ended within 1500 ms.
it('waits no more than seconds for the history before it pays', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval'] });
  const flow = newRoad({ history: () => NEVER });
  flow.selectPaymentService(service(13));
  flow.selectPaymentMethod();
  await vi.advanceTimersByTimeAsync(1500);
  vi.useRealTimers();
  await vi.waitUntil(() => flow.stage() === 'paid');
});

// `listed` is read 60 ms after the question. A look still running when the request leaves would
// already count the new payment and so hide its arrival.
it('finds a payment that is listed sooner than the look before it would have ended', async () => {
  const history = () => timer(60).pipe(switchMap(() => success(Array.from({ length: listed }))));
  pay.mockReturnValue(
    defer(() => {
      listed++;
      return lost;
    }),
  );
  expect((await payInCash(newRoad({ history }))).stage()).toBe('paid');
});

it('asks again by itself when the network is back, and tells a member who is on another page', async () => {
  pay.mockReturnValue(lost);
  const flow = await payInCash(newRoad({ isHere: () => false }));
  // Since `isHere` is false, even the open outcome counts as news. Reading it resets the flag, so
  // the arrival below has to set it anew.
  expect([flow.stage(), flow.takeNews()]).toEqual(['unknown', true]);
  listed++;
  TestBed.inject(SharedService).onNetworkFound.next();
  await vi.waitUntil(() => flow.stage() === 'paid');
  expect(TestBed.inject(NotificationService).toasts().at(-1)?.message).toContain('Your request has been sent.');
  expect([flow.takeNews(), flow.takeNews()]).toEqual([true, false]);
});

// Destroying the test module destroys the flow while its question is open and before anything is
// sent, which is when it closes the dialogs.
it('takes its question with it when a step back closes the sheet below', async () => {
  const flow = await toCards();
  vi.spyOn(TestBed.inject(Dialogs), 'open').mockReturnValue(new Promise(() => undefined));
  flow.payWithSavedCard();
  expect(closeAll).not.toHaveBeenCalled();
  TestBed.resetTestingModule();
  expect(closeAll).toHaveBeenCalled();
});

// An undefined answer means that the dialog gave no code. The flow then ends quietly at the cards.
it('pays nothing when the card was not verified', async () => {
  const flow = await toCards();
  answer = undefined;
  flow.payWithSavedCard();
  await vi.waitUntil(() => !flow.busy());
  expect(flow.stage()).toBe('cards');
  expect(pay).not.toHaveBeenCalled();
});

// The tap fixes 500 as the agreed sum. When the dialog has been answered, 650 differs from it and
// nothing is sent; the second tap agrees to 650.
it('pays no other sum than the member has read at the button', async () => {
  let amount = 500;
  const flow = await toCards(newRoad({ amount: () => amount }));
  flow.payWithSavedCard();
  amount = 650;
  await vi.waitUntil(() => !flow.busy());
  expect(pay).not.toHaveBeenCalled();
  flow.payWithSavedCard();
  await vi.waitUntil(() => !flow.busy());
  expect(flow.stage()).toBe('paid');
});

// The first flow holds the lock as long as it has no answer. The second gets past the card dialog
// and is then refused by the lock, before its stage changes.
it('sends no second payment from a new sheet while the first has no answer', async () => {
  const [first, second] = [await toCards(), await toCards()];
  pay.mockReturnValue(NEVER);
  first.payWithSavedCard();
  await vi.waitUntil(() => first.stage() === 'paying');
  second.payWithSavedCard();
  await vi.waitUntil(() => !second.busy());
  expect(second.stage()).toBe('cards');
  expect(pay).toHaveBeenCalledTimes(1);
});

// The price is compared for the last time before the stage "paying". After that the flow works
// with the agreed 500, so an emptied amount does no harm.
it('finds a payment that was sent after its sheet was closed, which leaves no price behind', async () => {
  let amount: number | string = 500;
  const history = () => timer(60).pipe(switchMap(() => success(Array.from({ length: listed }))));
  const flow = newRoad({ history, amount: () => amount });
  pay.mockReturnValue(
    defer(() => {
      listed++;
      return lost;
    }),
  );
  const payment = payInCash(flow);
  await vi.waitUntil(() => flow.stage() === 'paying');
  amount = '';
  expect((await payment).stage()).toBe('paid');
});

// The stage becomes "paying" before the flow waits for the history, so the member changes within
// that wait. A note written afterwards would land with the wrong member.
it('leaves nothing to the next member when the last one signs out just before the payment is sent', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  const flow = newRoad({ history: () => NEVER });
  void payInCash(flow);
  await vi.advanceTimersByTimeAsync(100);
  expect(flow.stage()).toBe('paying');
  TestBed.inject(AuthenticationService).keepMember(member(1002));
  await vi.advanceTimersByTimeAsync(20_000);
  vi.useRealTimers();
  expect(localStorage.getItem('paymentNotes')).toBeNull();
});
