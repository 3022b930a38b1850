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
