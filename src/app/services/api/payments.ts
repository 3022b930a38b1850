import { Denomination, MarketPlacePayment, Payments, PaymentServiceModel } from '../../models/payments.model';
import { path, RestClient, singleAttempt } from '../rest-client';

export const paymentOperations = ({ authorised }: RestClient) => ({
  getMerchantPaymentServicesRegionwise: (regionID: number, type: 'payment' | 'donate') =>
    authorised.get<PaymentServiceModel[]>(path`Store/getMerchantPaymentServicesRegionwise/${regionID}/${type}`),
  /** For donations, by whatever service. */
  GetPayPalPaymentServices: () => authorised.get<PaymentServiceModel[]>(path`Channel/GetPayPalPaymentServices`),
  GetPaymentRegionServices: (regionID: number) =>
    authorised.get<PaymentServiceModel[]>(path`Common/GetPaymentRegionServices/${regionID}`),
  GetPaymentServicesByRegionID: (regionID: number) =>
    authorised.get<PaymentServiceModel[]>(path`Channel/GetPaymentServicesByRegionID/${regionID}`),
  GetPaymentServicesByChannelID: (id: number) =>
    authorised.get<PaymentServiceModel[]>(path`Channel/GetPaymentServicesByChannelID/${id}`),

  PayDonation: (obj: Payments) => authorised.post(path`Member/MakePayment`, obj, singleAttempt),
  MakePayment: (obj: Payments) => authorised.post(path`Member/MakePayment`, obj, singleAttempt),
  /** For services that collect the payment by themselves. */
  SaveDonationInfo: (obj: Payments) => authorised.post(path`Member/SaveDonationInfo`, obj, singleAttempt),
  MakeMarketplacePayment: (marketplacePayment: MarketPlacePayment) =>
    authorised.post(path`Member/MakeMarketplacePayment`, marketplacePayment, singleAttempt),
  MakeMemberCartPayment: (obj: Payments) => authorised.post(path`Member/MakeMemberCartPayment`, obj, singleAttempt),
  MakeDirectPayment: (obj: Payments) => authorised.post(path`Member/MakeDirectPayment`, obj, singleAttempt),

  /** JSON text of a record whose `accounts` is a list of `SavedWalletAccount`; empty when none is saved. */
  GetUsersEasyPaisaAccounts: (obj: Payments) =>
    authorised.post<string | null>(path`Member/GetUsersEasyPaisaAccounts`, obj),
  /** Asks the wallet service about an order. A confirmed one is told by the status "SUCCESS", in capitals. */
  GetEasypaisaTxDetails: (obj: Pick<Payments, 'serviceTransactionNumber'>) =>
    authorised.post(path`Member/GetEasypaisaTxDetails`, obj),
  GetDenomsByContentID: (contentID: number | string, contentType: string) =>
    authorised.get<Denomination[]>(path`Channel/GetDenomsByContentID/${contentID}/${contentType}`),
  /** What was collected for a post. */
  GetTotalAmountByPostID: (postid: number | string) =>
    authorised.get<number>(path`Channel/GetTotalAmountByPostID/${postid}/`),
});
