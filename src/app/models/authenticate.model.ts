export interface AuthenticateModel {
  username: string;
  password: string;
  /** The push token of this device, or the empty text. */
  fcmToken: string;
}
