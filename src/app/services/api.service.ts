import { inject, InjectionToken } from '@angular/core';

import { accountOperations } from './api/accounts';
import { credentialOperations } from './api/credentials';
import { notificationOperations } from './api/notifications';
import { placeOperations } from './api/places';
import { productOperations } from './api/products';
import { RestClient } from './rest-client';

function allOperations(client: RestClient) {
  return {
    ...accountOperations(client),
    ...credentialOperations(client),
    ...notificationOperations(client),
    ...placeOperations(client),
    ...productOperations(client),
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
