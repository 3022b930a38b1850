import { computed, DestroyRef, inject, linkedSignal, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { confirm } from '../../components/modals/confirmdialogs.component';
import { verifyCard } from '../../components/modals/verify-card/verify-card-modal.component';
import { accepted, Refusal } from '../../helpers/accepted';
import {
  Means,
  Payer,
  savedCard,
  savedMeansQuery,
  savedWallet,
  typedCard,
} from '../../helpers/payments/payment-bodies';
import { savedIn, savedMeans } from '../../helpers/payments/saved-means';
import { transactionReference } from '../../helpers/payments/transaction-reference';
import { Way, wayOf } from '../../helpers/payments/ways';
import { MobilePaymentAccount, PaymentServiceModel, SavedWalletAccount } from '../../models/payments.model';
import { SavedCard } from '../../models/saved-card.model';
import { UserModel } from '../../models/user.model';
import { ApiService } from '../../services/api.service';
import { onAppReturn } from '../../services/app-returns';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { ON_ITS_WAY, PaymentLock } from '../../services/payments/payment-lock';
import { PaymentNote, PaymentNotes } from '../../services/payments/payment-notes';
import { Offline, UnknownOutcome } from '../../services/rest-client';
import { whenOnline } from '../../services/when-online';
import { PaymentProfile, Stage } from './payment-profile';
import { PaymentTrace } from './payment-trace';

/** What is left to do for a payment that is only asked for. */
export const leftToDo = {
  request: 'Please approve Lumavo payment request to get your order processed.',
  courier: 'Please have your cash ready for our courier to receive your shipment.',
};

const INCOMPLETE = { card: new Refusal('Incomplete payment details'), wallet: new Refusal('Enter card detail') };

const CLOSED = new Refusal('The payment was closed. Nothing has been paid.');

const noCard = { number: '', expiryMonth: '', expiryYear: '', cvv: '', saveCardInformation: false, isDefault: false };

/**
 * The flow from the choice of a service to the answer of the back end, for all that members pay for. It is created with the
 * screen: `protected readonly flow = new PaymentFlow({ … })`.
 */
export class PaymentFlow {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly lock = inject(PaymentLock);
  private readonly notes = inject(PaymentNotes);
  private readonly task = oneAtATime();

  readonly busy = this.task.running;
  readonly isSumKnown = computed(() => this.profile.sources.every((source) => !source.isLoading() && !source.failed()));
  readonly stage = signal<Stage>('start');
  readonly service = signal<PaymentServiceModel | undefined>(undefined);
  readonly way = computed(() => {
    const service = this.service();
    return service && wayOf(service, this.profile.purpose());
  });
  /** The member's id or number at a service that sends requests. */
  readonly paymentServiceCustomerID = signal('');
  readonly cards = savedMeans<SavedCard>();
  readonly wallets = savedMeans<SavedWalletAccount>();
  /** What was typed stays until it has paid, also when it was refused. Nothing of it is ever stored. */
  readonly newCard = signal(noCard);
  readonly newWallet = signal<MobilePaymentAccount>({});
  /** Why the last payment was refused. */
  readonly refusal = signal('');

  /** The member has chosen a card service here before. Then tickets by request are only recorded: see `isRecorded`. */
  readonly hadCard = signal(false);
  readonly nextLabel = computed(() => {
    const way = this.way();
    if (way === 'card' || way === 'wallet') return 'Next';
    if (this.profile.requestLabel) return this.profile.requestLabel;
    return way && (this.hadCard() || way === 'courier' ? 'Proceed' : 'Send Payment Request');
  });
  /** What the member has to do once it is asked for; undefined where it is paid at once. */
  readonly leftToDo = computed(() => {
    const earlier = this.earlier();
    const way = earlier ? earlier.way : this.way();
    return way === 'request' || way === 'courier' ? leftToDo[way] : undefined;
  });
  readonly canGoBack = computed(() => !['loading', 'paying', 'paid', this.profile.first].includes(this.stage()));

  private readonly beginnings = signal(0);
  /** The reference of the payment: a new one for each service, and each time that the member begins. */
  readonly reference = linkedSignal({
    source: () => [this.service(), this.beginnings()],
    computation: () => (this.profile.newReference ?? transactionReference)(),
  });

  /** The sum that stood at the button when the member tapped it. Only this sum is paid. */
  private agreed: number | string = 0;
  /** The value of `beginnings` at that tap: if it differs later, the payment was begun anew or given up meanwhile. */
  private agreedAfter = 0;
  /** The sum of the payment that has arrived, whatever things cost by now. */
  readonly paidSum = signal<number | string>(0);
  /** The payment that has arrived is an earlier one for the same: the last try has paid nothing. */
  readonly earlier = signal<PaymentNote | undefined>(undefined);
  private paidFrom: Stage = 'services';
  private readonly trace: PaymentTrace;
  /** The last payment from here. */
  private sent: PaymentNote | undefined;
  /** The payment without an answer for which the member has already agreed to pay again: nobody is asked twice. */
  private warnedOf: PaymentNote['at'] | undefined;
  /** The payment has ended while the member looked at another page. See `takeNews`. */
  private isUnread = false;

  constructor(readonly profile: PaymentProfile) {
    this.stage.set(profile.first);
    this.trace = new PaymentTrace(profile);
    // A step back may close the screen below a question, which then has no use any more.
    this.destroyRef.onDestroy(() => this.takeQuestionBack());
    whenOnline(() => void this.lookForIt());
    onAppReturn(() => void this.lookForIt());
  }

  selectPaymentService(service: PaymentServiceModel): void {
    this.service.set(service);
    this.refusal.set('');
    if (service.isCreditCard) this.hadCard.set(true);
    this.trace.look();
  }

  /** Leads to the services. None is chosen yet: the second tap of a double tap would otherwise pay at once. */
  begin(): void {
    this.beginAnew('services');
  }

  /** Ends the payment because what it is for has changed, for instance a line of the cart. */
  giveUp(): void {
    this.takeQuestionBack();
    this.beginAnew('start');
  }

  /** From the services to what the chosen one needs, or straight to the payment. */
  selectPaymentMethod(): void {
    this.start(async () => {
      this.refusal.set('');
      const service = this.service();
      if (!service) throw new Refusal('Please select a payment method.');
      await this.profile.check?.();
      const way = this.way();
      switch (way) {
        case 'card':
          return this.load(async (member) => {
            const query = savedMeansQuery(member, this.profile.channelID());
            this.cards.rows.set(savedIn('cards', await firstValueFrom(this.api.GetMemberCreditCards(query))));
            return this.cards.rows().length ? 'cards' : 'newCard';
          });
        case 'wallet':
          return this.load(async (member) => {
            const query = savedMeansQuery(member, 0);
            this.wallets.rows.set(savedIn('accounts', await firstValueFrom(this.api.GetUsersEasyPaisaAccounts(query))));
            return this.wallets.rows().length ? 'wallets' : 'newWallet';
          });
        case 'request':
        case 'cash':
        case 'courier':
          return this.payByRequest(way);
        case undefined:
      }
    });
  }

  addNewCard(): void {
    this.refusal.set('');
    this.newCard.set(noCard);
    this.stage.set('newCard');
  }

  addNewAccount(): void {
    this.refusal.set('');
    this.newWallet.set({});
    this.stage.set('newWallet');
  }

  payWithSavedCard(): void {
    const card = this.cards.chosen();
    if (card) this.start(() => this.payByCard('oldcard', (code) => savedCard(card, code), card));
  }

  payWithNewCard(): void {
    const { number, expiryMonth, expiryYear, cvv } = this.newCard();
    this.start(async () => {
      if (!number || !expiryMonth || !expiryYear || !cvv) throw this.profile.incomplete?.card ?? INCOMPLETE.card;
      await this.payByCard(cvv, () => typedCard(this.newCard()));
    });
  }

  payWithSavedWallet(): void {
    const account = this.wallets.chosen();
    if (account) this.start(() => this.payByWallet(savedWallet(account)));
  }

  payWithNewWallet(): void {
    this.start(async () => {
      const { mobileAccountNo, saveAccountInfo, isDefault } = this.newWallet();
      if (!mobileAccountNo) throw this.profile.incomplete?.wallet ?? INCOMPLETE.wallet;
      await this.payByWallet({ mobileAccountNo, saveAccountInfo, isDefault: saveAccountInfo && isDefault });
    });
  }

  /** Asks once more for a payment that got no answer. */
  lookAgain(): void {
    void this.task.run(async () => {
      await this.lookForIt();
      if (this.stage() !== 'unknown') return;
      throw new Refusal(`It can’t be told yet. Please look under “${this.profile.listedUnder}” in the app.`);
    });
  }

  /** Whether there is news that the member has not seen here. It is told once. */
  takeNews(): boolean {
    const { isUnread } = this;
    this.isUnread = false;
    return isUnread;
  }

  goBack(): void {
    const { first, beforeMeans = 'services' } = this.profile;
    const before: Partial<Record<Stage, Stage>> = {
      cards: beforeMeans,
      newCard: this.cards.rows().length ? 'cards' : beforeMeans,
      wallets: beforeMeans,
      newWallet: this.wallets.rows().length ? 'wallets' : beforeMeans,
      walletRefused: 'newWallet',
      unknown: this.paidFrom,
    };
    this.refusal.set('');
    this.stage.set(before[this.stage()] ?? first);
  }

  private start(task: () => Promise<void>): void {
    void this.task.run(async () => {
      this.agreed = this.profile.amount();
      this.agreedAfter = this.beginnings();
      // First of all: after an earlier payment that did arrive, the checks in `task` might only say that the cash is short.
      if (!(await this.isMeant())) return;
      this.trace.look();
      await task();
    });
  }

  private beginAnew(stage: Stage): void {
    this.service.set(undefined);
    this.refusal.set('');
    this.beginnings.update((count) => count + 1);
    this.warnedOf = undefined;
    this.stage.set(stage);
  }

  private takeQuestionBack(): void {
    if (this.busy() && this.stage() !== 'paying') this.dialogs.closeAll();
  }

  private async load(means: (member: UserModel) => Promise<Stage>): Promise<void> {
    this.stage.set('loading');
    let next: Stage = 'services';
    try {
      next = await means(this.member);
    } finally {
      // The member may have been led back meanwhile.
      if (this.stage() === 'loading') this.stage.set(next);
    }
  }

  private async payByRequest(way: 'request' | 'cash' | 'courier'): Promise<void> {
    if (!(Number(this.profile.amount()) > 0)) throw new Refusal('Please enter correct amount.');
    const account = way === 'request' ? this.paymentServiceCustomerID() : '';
    if (way === 'request' && !account) {
      const missing = new Refusal(` You must enter your ${this.service()?.serviceName ?? ''} ID/Number`);
      throw this.profile.incomplete?.account ?? missing;
    }
    if (await this.isSure(way)) await this.pay({ account });
  }

  private async payByCard(cvv: string, card: (code: string) => ReturnType<typeof savedCard>, selectedCC?: SavedCard) {
    const { currency, amount } = this.profile;
    const code = await verifyCard(this.dialogs, {
      cvv,
      currency: currency(),
      donationAmount: amount(),
      ...(selectedCC && { selectedCC }),
    });
    if (code && (await this.isSure('card'))) await this.pay({ card: card(code) });
  }

  private async payByWallet(wallet: MobilePaymentAccount): Promise<void> {
    // After a refusal the member finds the number there and can correct it.
    this.newWallet.update((typed) => ({ ...typed, mobileAccountNo: wallet.mobileAccountNo }));
    if (await this.isSure('wallet')) await this.pay({ wallet });
  }

  private async isSure(way: Way): Promise<boolean> {
    const isAsked = way === 'wallet' || (this.profile.asksBefore?.(way) ?? way === 'cash');
    return !isAsked || confirm(this.dialogs, 'Are you sure the given information is correct?');
  }

  private async pay(means: Means): Promise<void> {
    await this.profile.check?.();
    // A payment from another sheet or window may have ended meanwhile.
    if (!(await this.isMeant())) return;
    const service = this.service();
    // The payment was given up meanwhile (`giveUp`), and the member has read why.
    if (!service || this.agreedAfter !== this.beginnings()) return;
    // The member has closed the sheet while a question lay over it.
    if (this.destroyRef.destroyed) throw CLOSED;
    if (this.lock.isTaken) throw new Refusal(ON_ITS_WAY);
    if (!this.isSumKnown() || this.profile.amount() !== this.agreed) {
      throw new Refusal('The sum has changed. Please look at it before you pay.');
    }
    const payer: Payer = { member: this.member, service, source: this.profile.source, reference: this.reference() };
    this.paidFrom = this.stage();
    this.stage.set('paying');
    try {
      await this.lock.take(() => this.send(payer, means));
    } catch (failure) {
      this.onFailure(failure, means);
    }
  }

  private async send(payer: Payer, means: Means): Promise<void> {
    // Put together before the wait for the history: it is for the sum that the member has read, whatever changes meanwhile.
    const payment = this.profile.pay(payer, means);
    const note = await this.trace.note(this.agreed, this.way());
    this.sent = note;
    try {
      await accepted(payment);
    } catch (failure) {
      // A browser may still report "offline" when the network is back: then the request may have arrived after all.
      const isUnsent = failure instanceof Offline && !(await this.trace.hasArrived(note));
      if (failure instanceof Refusal || isUnsent) {
        this.notes.strike(note);
        throw failure;
      }
      // All other answers leave open whether the money was taken before something went wrong.
      if (!(await this.trace.hasArrived(note))) throw new UnknownOutcome(String(failure));
    }
    this.arrive(note);
  }

  private arrive(note: PaymentNote): void {
    const isEarlier = note !== this.sent;
    this.notes.settle(note);
    this.earlier.set(isEarlier ? note : undefined);
    this.paidSum.set(note.sum);
    this.stage.set('paid');
    this.newCard.set(noCard);
    if (this.isLeft) {
      this.isUnread = true;
      const leftToDo = this.leftToDo();
      this.notifications.showSuccess(
        leftToDo ? `Your request has been sent. ${leftToDo}` : 'Your payment has arrived. Thank you!',
      );
    }
    try {
      if (isEarlier) this.profile.paidBefore?.();
      else this.profile.paid?.(this.way());
    } catch (failure) {
      // It is paid, whatever becomes of the news.
      console.error(failure);
    }
  }

  /** The sheet or page shows what went wrong. If the member has left it, a toast says the same. */
  private onFailure(failure: unknown, means: Means): void {
    const isRefusal = failure instanceof Refusal;
    const isClear = isRefusal || failure instanceof Offline;
    const words = isClear
      ? failure.message || 'Nothing has been paid. Please try again or contact support.'
      : `We don’t know whether your payment of ${this.whereListed(this.agreed)}`;
    if (!this.destroyRef.destroyed) {
      if (isRefusal) this.profile.refused?.();
      if (isClear) this.refusal.set(words);
      const isFromWallet = isRefusal && 'wallet' in means;
      this.stage.set(!isClear ? 'unknown' : isFromWallet ? 'walletRefused' : this.paidFrom);
    }
    if (!this.isLeft) return;
    this.isUnread = true;
    throw new Refusal(words);
  }

  private whereListed(sum: number | string, what = ''): string {
    const { currency, listedUnder } = this.profile;
    return `${currency()} ${sum}${what} has worked. You find it under “${listedUnder}” once it has arrived.`;
  }

  private get isLeft(): boolean {
    return this.destroyRef.destroyed || this.profile.isHere?.() === false;
  }

  /** Answers whether to go on. If an earlier payment for the same got no answer, it is looked for, and else the member is asked. */
  private async isMeant(): Promise<boolean> {
    const last = this.trace.left;
    // While one is on its way, nothing else is paid anyway.
    if (!last || this.lock.isTaken) return true;
    const arrived = await this.trace.findArrived();
    if (arrived) {
      this.arrive(arrived);
      return false;
    }
    if (last.at === this.warnedOf) return true;
    if (this.isLeft) throw CLOSED;
    const isMeant = await confirm(
      this.dialogs,
      `We don’t know whether your last payment of ${this.whereListed(last.sum, ' for this')} Do you want to pay again?`,
    );
    if (!isMeant) return false;
    // Another window may have had its answer while the question was open.
    if (await this.trace.hasArrived(last)) {
      this.arrive(last);
      return false;
    }
    this.warnedOf = last.at;
    return true;
  }

  /** Says nothing unless the payment that got no answer has arrived. */
  private async lookForIt(): Promise<void> {
    const { sent } = this;
    const isOpen = () => this.stage() === 'unknown' && this.sent === sent;
    if (sent && isOpen() && (await this.trace.hasArrived(sent)) && isOpen()) this.arrive(sent);
  }

  private get member(): UserModel {
    const member = this.authentication.currentUserValue;
    if (!member) throw new Refusal('Please sign in.');
    return member;
  }
}
