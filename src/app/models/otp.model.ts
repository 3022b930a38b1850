/** A request for a one-time code, or the check of one. */
export interface OTPModel {
  member_id: number;
  target_device: 'phone' | 'email';
  email?: string;
  member_email?: string;
  member_phone?: string | number;
  /** The two-letter code of the number's country. */
  countryCode?: string;
  purpose?: 'Member Verification' | 'Card Verification';
  otp?: number;
}
