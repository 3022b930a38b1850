import { MarketPlacePayment } from '../../models/cart.model';
import { Denomination, EasypaisaInquiry, Payments, PaymentServiceModel } from '../../models/payments.model';
import { neverTwice, path, payment, RestClient } from '../rest-client';

export const paymentOperations = (client: RestClient) => ({
  getMerchantPaymentServicesRegionwise: (regionID: number, type: 'payment' | 'donate') =>
    client.get<PaymentServiceModel[] | null>(path`Store/getMerchantPaymentServicesRegionwise/${regionID}/${type}`),
  /** All payment services for donations, not only PayPal. */
  GetPayPalPaymentServices: () => client.get<PaymentServiceModel[] | null>(path`Channel/GetPayPalPaymentServices`),
  GetPaymentRegionServices: (regionID: number) =>
    client.get<PaymentServiceModel[]>(path`Common/GetPaymentRegionServices/${regionID}`),
  GetPaymentServicesByRegionID: (regionID: number) =>
    client.get<PaymentServiceModel[]>(path`Channel/GetPaymentServicesByRegionID/${regionID}`),
  GetPaymentServicesByChannelID: (id: number) =>
    client.get<PaymentServiceModel[]>(path`Channel/GetPaymentServicesByChannelID/${id}`),

  PayDonation: (obj: Payments) => client.post(path`Member/MakePayment`, obj, payment),
  MakePayment: (obj: Payments) => client.post(path`Member/MakePayment`, obj, payment),
  /** For services that take payment requests. */
  SaveDonationInfo: (obj: Payments) => client.post(path`Member/SaveDonationInfo`, obj, payment),
  MakeMarketplacePayment: (marketplacePayment: MarketPlacePayment) =>
    client.post(path`Member/MakeMarketplacePayment`, marketplacePayment, payment),
  MakeMemberCartPayment: (obj: Payments) => client.post(path`Member/MakeMemberCartPayment`, obj, payment),
  MakeDirectPayment: (obj: Payments) => client.post(path`Member/MakeDirectPayment`, obj, payment),

  /** JSON text of a record whose `accounts` is a list of `SavedWalletAccount`; empty when none is saved. */
  GetUsersEasyPaisaAccounts: (obj: Payments) => client.post<string | null>(path`Member/GetUsersEasyPaisaAccounts`, obj),
  /**
   * Asks the wallet service whether a payment has arrived. If so, the status is "SUCCESS" in capitals, but only the first time.
   */
  GetEasypaisaTxDetails: (obj: EasypaisaInquiry) => client.post(path`Member/GetEasypaisaTxDetails`, obj, neverTwice),
  GetDenomsByContentID: (contentID: number | string, contentType: string) =>
    client.get<Denomination[]>(path`Channel/GetDenomsByContentID/${contentID}/${contentType}`),
  /** The sum of the donations to a post. */
  GetTotalAmountByPostID: (postid: number | string) =>
    client.get<number>(path`Channel/GetTotalAmountByPostID/${postid}/`),
});
