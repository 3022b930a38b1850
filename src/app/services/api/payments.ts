import { MarketPlacePayment } from '../../models/cart.model';
import { Denomination, EasypaisaInquiry, Payments, PaymentServiceModel } from '../../models/payments.model';
import { neverTwice, path, payment, RestClient } from '../rest-client';

export const paymentOperations = (client: RestClient) => ({
  getMerchantPaymentServicesRegionwise: (regionID: number, type: 'payment' | 'donate') =>
    client.get<PaymentServiceModel[] | null>(path`Store/getMerchantPaymentServicesRegionwise/${regionID}/${type}`),
  /** For donations, by whatever service. */
  GetPayPalPaymentServices: () => client.get<PaymentServiceModel[] | null>(path`Channel/GetPayPalPaymentServices`),
  GetPaymentRegionServices: (regionID: number) =>
    client.get<PaymentServiceModel[]>(path`Common/GetPaymentRegionServices/${regionID}`),
  GetPaymentServicesByRegionID: (regionID: number) =>
    client.get<PaymentServiceModel[]>(path`Channel/GetPaymentServicesByRegionID/${regionID}`),
  GetPaymentServicesByChannelID: (id: number) =>
    client.get<PaymentServiceModel[]>(path`Channel/GetPaymentServicesByChannelID/${id}`),

  PayDonation: (obj: Payments) => client.post(path`Member/MakePayment`, obj, payment),
  MakePayment: (obj: Payments) => client.post(path`Member/MakePayment`, obj, payment),
  /** For services that collect the payment by themselves. */
  SaveDonationInfo: (obj: Payments) => client.post(path`Member/SaveDonationInfo`, obj, payment),
  MakeMarketplacePayment: (marketplacePayment: MarketPlacePayment) =>
    client.post(path`Member/MakeMarketplacePayment`, marketplacePayment, payment),
  MakeMemberCartPayment: (obj: Payments) => client.post(path`Member/MakeMemberCartPayment`, obj, payment),
  MakeDirectPayment: (obj: Payments) => client.post(path`Member/MakeDirectPayment`, obj, payment),

  /** JSON text of a record whose `accounts` is a list of `SavedWalletAccount`; empty when none is saved. */
  GetUsersEasyPaisaAccounts: (obj: Payments) => client.post<string | null>(path`Member/GetUsersEasyPaisaAccounts`, obj),
  /** Asks the wallet service about an order. A payment that has arrived is told once, by the status "SUCCESS" in capitals. */
  GetEasypaisaTxDetails: (obj: EasypaisaInquiry) => client.post(path`Member/GetEasypaisaTxDetails`, obj, neverTwice),
  GetDenomsByContentID: (contentID: number | string, contentType: string) =>
    client.get<Denomination[]>(path`Channel/GetDenomsByContentID/${contentID}/${contentType}`),
  /** What was collected for a post. */
  GetTotalAmountByPostID: (postid: number | string) =>
    client.get<number>(path`Channel/GetTotalAmountByPostID/${postid}/`),
});
