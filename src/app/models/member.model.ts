import { UserModel } from './user.model';

/** A member's own data: what sign-up sends, and what the profile loads and saves. */
export interface MemberModel {
  /** The member id. */
  id?: number;
  firstName?: string;
  lastName?: string;
  emailAddress?: string;
  userName?: string;
  password?: string;
  password2?: string;
  /** The current password, sent when the member changes it. */
  password_?: string;
  /** The national number, without the country's calling code. */
  phone?: string;
  /** The member's country; 0 while none is chosen. */
  regionID?: number;
  /** The country at sign-up. */
  countryID?: number;
  referralCode?: string;
  profileImage?: string;
  isAccountConfirmed?: boolean;
  isContactNumChanged?: boolean;
  changeRegion?: boolean;
  userInfo?: Partial<UserModel>;
}
