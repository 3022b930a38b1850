/** The signing values of one picture upload. */
export interface ImageAccessKeysModel {
  cloudinaryApiKey: string;
  cloudinaryCloudName: string;
  public_id: string;
  timestamp: number | string;
  signature: string;
}

export interface ServiceKey {
  apiKey: string;
}

/** How the live chat socket is reached. */
export interface SocketKey extends ServiceKey {
  apiURL: string;
}

/** The account of a member at the video-call service, by which others call them. */
export interface CallAccount {
  qb_id: number;
  qb_password: string;
  FirstName: string;
  LastName: string;
  qb_login_id: string;
}

export interface VideoCallKeys {
  /** The keys of the app itself at the video-call service. */
  credentials: { appId: number; authKey: string };
  member: CallAccount;
  /** Missing where the service is at its usual addresses. */
  endpoints?: { api: string; api_url: string; chat: string; chat_url: string };
}
