import { ImageAccessKeysModel, ServiceKey, SocketKey, VideoCallKeys } from '../../models/credentials.model';
import { path, RestClient } from '../rest-client';
import { shortLinkRequest } from '../short-link-request';

export const credentialOperations = (client: RestClient) => ({
  GetImageUploadKeys: (preset: '_profile' | '_productreviews') =>
    client.get<ImageAccessKeysModel>(path`Credentail/GetImageUploadKeys/${preset}`),
  GetIPGeoLocationKeys: () => client.get<ServiceKey>(path`Credentail/GetIPGeoLocationKeys`),
  GetWebSocketsKeys: () => client.get<SocketKey>(path`Credentail/GetWebSocketsKeys`),
  GetVideoCallKeys: () => client.get<VideoCallKeys>(path`Credentail/GetVideoCallKeys`),
  GetFirebaseConfigKeys: () => client.get<Record<string, string>>(path`Credentail/GetFirebaseConfigKeys`),
  /** The published Android version code, perhaps with blanks around it. */
  getAppVersion: () => client.get<string>(path`Common/GetAppVersion`),
  /** `data` is the JSON text of a record whose `shortLink` leads to the address. */
  createdynamiclink: (link: string, title: string, description: string, picture: string) => {
    const { androidInfo, ...request } = shortLinkRequest(link, { title, description, picture });
    return client.post<string>(path`Common/CreateShortLink`, {
      dynamicLinkInfo: { ...request, androidInfo: { ...androidInfo, androidMinPackageVersionCode: '0' } },
    });
  },
});
