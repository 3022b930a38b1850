import { operation, success } from '../operation.ts';
import { callKeys } from '../services/call-service.ts';
import { roomKey } from '../services/chat-server.ts';
import { signUpload } from '../services/pictures.ts';
import { callAccountOf } from '../world/call-accounts.ts';

export const credentials = [
  // The key contains the id of the account. So a script can place each member in another country.
  operation('GET Credentail/GetIPGeoLocationKeys', ({ account }) =>
    success({ apiKey: `development-${account.user.id}` }),
  ),
  operation('GET Credentail/GetWebSocketsKeys', ({ origin }) => success({ apiKey: roomKey, apiURL: origin })),
  operation('GET Credentail/GetVideoCallKeys', ({ account, origin }) =>
    success(callKeys(callAccountOf(account), origin)),
  ),
  // Without a Firebase project, the app uses the plain document service.
  operation('GET Credentail/GetFirebaseConfigKeys', () => success({})),
  operation('GET Credentail/GetImageUploadKeys/:preset', ({ params }) => success(signUpload(params.preset))),
];
