import { inject, InjectionToken } from '@angular/core';

import { advertOperations } from './api/adverts';
import { awardOperations } from './api/awards';
import { credentialOperations } from './api/credentials';
import { eventOperations } from './api/events';
import { gameShowOperations } from './api/game-shows';
import { liveSessionOperations } from './api/live-sessions';
import { notificationOperations } from './api/notifications';
import { placeOperations } from './api/places';
import { productOperations } from './api/products';
import { rewardOperations } from './api/rewards';
import { telehealthOperations } from './api/telehealth';
import { RestClient } from './rest-client';

function allOperations(client: RestClient) {
  return {
    ...advertOperations(client),
    ...awardOperations(client),
    ...credentialOperations(client),
    ...eventOperations(client),
    ...gameShowOperations(client),
    ...liveSessionOperations(client),
    ...notificationOperations(client),
    ...placeOperations(client),
    ...productOperations(client),
    ...rewardOperations(client),
    ...telehealthOperations(client),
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
