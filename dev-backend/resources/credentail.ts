import { operation, success } from '../operation.ts';

export const credentail = [
  // The key names the sender, so that scripts can place each member in another country.
  operation('GET Credentail/GetIPGeoLocationKeys', ({ account }) =>
    success({ apiKey: `development-${account.user.id}` }),
  ),
];
