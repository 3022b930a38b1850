import { UserModel } from './user.model';

export interface OrganizationModel {
  id?: number;
  type?: string;
  contactPersonName?: string;
  contactPersonEmail?: string;
  religionID?: number;
  religionSectID?: number;
  userInfo?: Partial<UserModel>;
}

/** A religion, or a sect of one. */
export interface Religion {
  id: number;
  name: string;
  logo: string;
}
