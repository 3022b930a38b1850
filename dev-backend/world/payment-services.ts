/*
 * Makes the records of the payment services from a small table and answers which of them a country
 * offers. The records are built once and shared by all answers, which list them in the order of
 * the table.
 */
import { PaymentService as Service, type PaymentServiceModel } from '../../src/app/models/payments.model.ts';
import { PAKISTAN, UNITED_STATES } from './countries.ts';

type Row = [id: number, name: string, colour: string, needsReference?: boolean];

/**
 * Mobile top-up is in no country's list, so servicesIn never returns it, but serviceName still
 * knows its name.
 */
const rows: Row[] = [
  [Service.card, 'Bank card', '#3949ab'],
  [Service.easypaisa, 'Easypaisa', '#2e7d32'],
  [Service.jazzCash, 'JazzCash', '#c62828', true],
  [Service.cashOnDelivery, 'Cash on delivery', '#6d4c41'],
  [Service.walletCash, 'Wallet cash', '#00838f'],
  [Service.topUp, 'Mobile top-up', '#ef6c00'],
];

/**
 * The encoding is needed because the "#" of a colour would otherwise end the data and begin a
 * fragment.
 */
const logo = (name: string, colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 60"><rect width="96" height="60" rx="10" fill="${colour}"/>` +
      `<text x="48" y="42" font-family="sans-serif" font-size="34" fill="#fff" text-anchor="middle">${name.charAt(0)}</text></svg>`,
  )}`;

const paymentServices: PaymentServiceModel[] = rows.map(([id, serviceName, colour, needsReference = false]) => ({
  id,
  serviceName,
  logo: logo(serviceName, colour),
  isCreditCard: id === Service.card,
  manualVerificationRequired: needsReference,
  paymentCollectionNumber: needsReference ? '0300 0000042' : '',
}));

/** The payment services of each country. Countries that are missing here have none. */
const offered: Record<string, number[]> = {
  [PAKISTAN]: [Service.card, Service.easypaisa, Service.jazzCash, Service.cashOnDelivery, Service.walletCash],
  [UNITED_STATES]: [Service.card, Service.walletCash],
};

/**
 * Numbers and texts work alike, as keys of an object are texts. An unlisted country gives an empty
 * list.
 */
export function servicesIn(countryID: number | string): PaymentServiceModel[] {
  return paymentServices.filter(({ id }) => offered[countryID]?.includes(id));
}

/**
 * An unknown or missing id gives an empty name, not an error.
 */
export function serviceName(id: number | undefined): string {
  return paymentServices.find((service) => service.id === id)?.serviceName ?? '';
}
