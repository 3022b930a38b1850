import { eMarketplacestatus as Status } from '../../src/app/models/marketplace-status.model.ts';
import { type Payments, PaymentService as Service } from '../../src/app/models/payments.model.ts';
import type { Account } from './accounts.ts';
import { cardsOf, keepCard } from './cards.ts';
import { keepWalletAccount, walletOf } from './wallets.ts';

/** Payments with these numbers are refused, to see what the app does then. */
const refusedCard = '0002';
const refusedWallet = '03000000000';

/** Takes the money, in the currency of this country, or tells why that fails. */
export function charge(
  account: Account,
  payment: Partial<Payments>,
  amount: number,
  countryID: number,
): string | undefined {
  const { creditCard = {}, mobilePaymentAccount: typed = {} } = payment;
  const wallet = walletOf(account);
  switch (payment.PaymentServiceID ?? payment.paymentServiceID) {
    case Service.card:
      if (creditCard.uniqueId) {
        const isKnown = cardsOf(account).some(({ unique_id }) => unique_id === creditCard.uniqueId);
        return isKnown ? undefined : 'This card is no longer saved.';
      }
      if (!creditCard.number || !creditCard.cvv) return 'The card details are incomplete.';
      if (creditCard.number.endsWith(refusedCard)) return 'Your bank has declined the card.';
      if (creditCard.saveCardInformation) keepCard(account, creditCard);
      return undefined;
    case Service.easypaisa: {
      // For donations, the account is in the field that other services use.
      const number = typed.mobileAccountNo ?? payment.payment_service_customer_id;
      if (!number || number === refusedWallet) return 'The payment was not approved.';
      if (typed.saveAccountInfo) keepWalletAccount(wallet, typed, account.user.emailAddress);
      return undefined;
    }
    case Service.walletCash:
      if (countryID !== account.user.memberInfo.regionID) return 'Your wallet holds another currency.';
      if (wallet.balance.cash < amount) return 'There is not enough cash in your wallet.';
      wallet.balance.cash -= amount;
      return undefined;
    case undefined:
      return 'Please select a payment method.';
    default:
      return undefined;
  }
}

/** The status of an order or a purchase after a payment through this service. */
export function statusAfter(serviceID: number | undefined): number {
  if (serviceID === Service.card || serviceID === Service.walletCash) return Status.Paid;
  return serviceID === Service.cashOnDelivery ? Status.Booked : Status.UnconfirmedPayment;
}
