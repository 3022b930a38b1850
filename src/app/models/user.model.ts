import type { ChannelModel } from './channel.model';

export interface CatergoryPreference {
  categoryID: number;
  subCategoryID: number;
  subCategoryPrefixID: number;
  memberID?: number;
}

export interface BonusVoucher {
  id: number;
  /** 1: announced on the home screen. */
  voucher_type_id: number;
  image?: string;
  icon?: string;
  /** Not usable yet. */
  on_hold?: boolean;
}

export interface MemberInfo {
  /** The member id, which most operations take. */
  id: number;
  /** The account id again. */
  userID: number;
  firstName: string;
  lastName: string;
  emailAddress: string;
  phone: string;
  /** The member's country; 0 or missing while it is not known. */
  regionID?: number | null;
  profileImage: string;
  numOfSubscribedChannels: number;
  isAccountConfirmed: boolean;
  bonusVouchers?: BonusVoucher[];
  catergoryPreferences?: CatergoryPreference[];
}

export interface OwnedChannel extends Pick<ChannelModel, 'id' | 'name'> {
  logo: string | null;
  isActive: boolean;
}

export interface OrganizationInfo {
  id: number;
  religionID?: number;
  religionSectID?: number;
  catergoryPreferences?: CatergoryPreference[];
  channels?: OwnedChannel[];
  storeChannels?: OwnedChannel[];
  /** The store that the merchant area works on. */
  defaultChannelID?: number;
  defaultChannelName?: string;
}

/** The signed-in account, as the back end sends it at sign-in. Some requests carry a part of it, with a password. */
export interface UserModel {
  /** The account id, which operations on the account take; not the member id. */
  id: number;
  password?: string;
  password2?: string;
  fcmToken?: string;
  token?: string;
  userName: string;
  firstName: string;
  lastName: string;
  emailAddress: string;
  userTypeID: number;
  organizationID: number;
  /** Missing counts as confirmed. */
  isAccountConfirmed?: boolean;
  device_id: string;
  isAppInstalled: boolean;
  dateCreated: string;
  memberInfo: MemberInfo | null;
  organizationInfo: OrganizationInfo | null;
}
