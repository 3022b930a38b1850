import { inject, InjectionToken } from '@angular/core';

import { accountOperations } from './api/accounts';
import { cartOperations } from './api/cart';
import { channelOperations } from './api/channels';
import { credentialOperations } from './api/credentials';
import { interestOperations } from './api/interests';
import { orderOperations } from './api/orders';
import { organizationOperations } from './api/organizations';
import { paymentOperations } from './api/payments';
import { placeOperations } from './api/places';
import { playlistOperations } from './api/playlists';
import { postOperations } from './api/posts';
import { productOperations } from './api/products';
import { reactionOperations } from './api/reactions';
import { reviewOperations } from './api/reviews';
import { searchOperations } from './api/search';
import { timelineOperations } from './api/timelines';
import { verificationOperations } from './api/verification';
import { videoOperations } from './api/videos';
import { walletOperations } from './api/wallet';
import { RestClient } from './rest-client';

function allOperations(client: RestClient) {
  return {
    ...accountOperations(client),
    ...cartOperations(client),
    ...channelOperations(client),
    ...credentialOperations(client),
    ...interestOperations(client),
    ...orderOperations(client),
    ...organizationOperations(client),
    ...paymentOperations(client),
    ...placeOperations(client),
    ...playlistOperations(client),
    ...postOperations(client),
    ...productOperations(client),
    ...reactionOperations(client),
    ...reviewOperations(client),
    ...searchOperations(client),
    ...timelineOperations(client),
    ...verificationOperations(client),
    ...videoOperations(client),
    ...walletOperations(client),
  };
}

/**
 * Every operation of the back end, by its name: `inject(ApiService).getCountries()`. What a family of screens needs
 * stands in a file of its own in `api/`, one line for each operation.
 */
export type ApiService = ReturnType<typeof allOperations>;
export const ApiService = new InjectionToken<ApiService>('ApiService', {
  factory: () => allOperations(inject(RestClient)),
});
