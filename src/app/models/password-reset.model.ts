/** What travels between the app and the back end around the links in e-mails. */
export interface PasswordResetModel {
  emailAddress?: string;
  userTypeID?: number;
  /** The token of the link. */
  userToken?: string;
  password?: string;
  password2?: string;
}
