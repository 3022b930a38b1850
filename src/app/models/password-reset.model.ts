/** The data of requests that belong to a link in an e-mail, for instance to reset a password. */
export interface PasswordResetModel {
  emailAddress?: string;
  userTypeID?: number;
  /** The token of the link. */
  userToken?: string;
  password?: string;
  password2?: string;
}
