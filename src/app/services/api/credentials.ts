import { ImageAccessKeysModel, ServiceKey, SocketKey } from '../../models/credentials.model';
import { path, RestClient } from '../rest-client';

export const credentialOperations = ({ authorised, plain }: RestClient) => ({
  GetImageUploadKeys: (preset: '_profile' | '_productreviews') =>
    authorised.get<ImageAccessKeysModel>(path`Credentail/GetImageUploadKeys/${preset}`),
  GetIPGeoLocationKeys: () => authorised.get<ServiceKey>(path`Credentail/GetIPGeoLocationKeys`),
  GetWebSocketsKeys: () => authorised.get<SocketKey>(path`Credentail/GetWebSocketsKeys`),
  GetFirebaseConfigKeys: () => authorised.get<Record<string, string>>(path`Credentail/GetFirebaseConfigKeys`),
  /** The published Android version code, perhaps with blanks around it. */
  getAppVersion: () => plain.get<string>(path`Common/GetAppVersion`),
});
