import { OTPModel } from '../../models/otp.model';
import { Payments } from '../../models/payments.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const verificationOperations = ({ authorised, plain }: RestClient) => ({
  sendOTP: (request: OTPModel) => plain.post(path`Common/SendOTP`, request),
  verifyOTP: (check: OTPModel) => plain.post(path`User/VerifyOTP`, check),
  SendOTPCardVerification: (request: OTPModel) => plain.post(path`User/SendOTPCardVerification`, request),
  /** Status "limit_exceeded" after too many wrong codes. */
  VerifyOTPCreditCard: (check: OTPModel) => plain.post(path`User/VerifyOTPCreditCard`, check),

  /** `data` is the JSON text of a record whose `cards` are the saved cards. */
  GetMemberCreditCards: (payment: Payments) =>
    authorised.post<string | null>(path`Member/GetMemberCreditCards`, payment),
  DisableMemberCreditCards: (creditCardID: number) =>
    authorised.post(path`Member/DisableMemberCreditCards/${creditCardID}`),
  SaveCard: (payment: Payments) => authorised.post(path`Member/SaveCard`, payment, neverTwice),
});
