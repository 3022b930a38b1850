/*
 * Pins down which services are offered for a purpose and how they take the money: servicesFor
 * filters one fixed list, and wayOf names the way of those that stay.
 */
import { PaymentService as Service, PaymentServiceModel } from '../../models/payments.model';
import { Purpose, servicesFor, wayOf } from './ways';

/**
 * An id without an entry in `kinds`, so wayOf counts it as a collecting service and its way is
 * `request`.
 */
const NEW = 99;
/**
 * servicesFor keeps this order, so the `ways` below must follow it.
 */
const ids = [Service.card, Service.easypaisa, NEW, Service.cashOnDelivery, Service.walletCash];
const services = ids.map((id) => ({ id, isCreditCard: id === Service.card }) as PaymentServiceModel);

it.each<{ purpose: Purpose; isOwnRegion: boolean; ways: (string | undefined)[]; why: string }>([
  { purpose: 'goods', isOwnRegion: true, ways: ['card', 'wallet', 'request', 'courier', 'cash'], why: 'all can pay' },
  {
    purpose: 'goods',
    isOwnRegion: false,
    ways: ['card', 'wallet', 'request', 'courier'],
    why: 'the cash in a wallet is in another currency',
  },
  { purpose: 'content', isOwnRegion: true, ways: ['card', 'wallet', 'request', 'cash'], why: 'there is no courier' },
  { purpose: 'donation', isOwnRegion: true, ways: ['card', 'request', 'request'], why: 'cash is no donation' },
])('pays for $purpose by $ways: $why', ({ purpose, isOwnRegion, ways }) => {
  expect(servicesFor(purpose, services, isOwnRegion).map((service) => wayOf(service, purpose))).toEqual(ways);
});
