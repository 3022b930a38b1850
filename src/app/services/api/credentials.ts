import { environment } from '../../../environments/environment';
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
  /** `data` is the JSON text of a record whose `shortLink` leads to the address. */
  createdynamiclink: (link: string, title: string, description: string, imageURL: string) =>
    plain.post<string>(path`Common/CreateShortLink`, {
      dynamicLinkInfo: {
        domainUriPrefix: `${environment.shortLinkDomain}/s`,
        link,
        androidInfo: {
          androidPackageName: 'io.lumavo.pk',
          androidFallbackLink: link,
          androidMinPackageVersionCode: '0',
        },
        iosInfo: { iosBundleId: 'com.lumavo.ios.app', iosFallbackLink: link, iosIpadFallbackLink: link },
        socialMetaTagInfo: { socialTitle: title, socialDescription: description, socialImageLink: imageURL },
      },
    }),
});
