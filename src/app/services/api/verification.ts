import { OTPModel } from '../../models/otp.model';
import { Payments } from '../../models/payments.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const verificationOperations = (client: RestClient) => ({
  sendOTP: (request: OTPModel) => client.post(path`Common/SendOTP`, request, neverTwice),
  verifyOTP: (check: OTPModel) => client.post(path`User/VerifyOTP`, check, neverTwice),
  SendOTPCardVerification: (request: OTPModel) => client.post(path`User/SendOTPCardVerification`, request, neverTwice),
  /** Status "limit_exceeded" after too many wrong codes. */
  VerifyOTPCreditCard: (check: OTPModel) => client.post(path`User/VerifyOTPCreditCard`, check, neverTwice),

  /** `data` is the JSON text of a record whose `cards` are the saved cards. */
  GetMemberCreditCards: (payment: Payments) => client.post<string | null>(path`Member/GetMemberCreditCards`, payment),
  DisableMemberCreditCards: (creditCardID: number) =>
    client.post(path`Member/DisableMemberCreditCards/${creditCardID}`, undefined, neverTwice),
  SaveCard: (payment: Payments) => client.post(path`Member/SaveCard`, payment, neverTwice),
});
