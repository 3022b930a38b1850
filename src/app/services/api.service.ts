import { inject, InjectionToken } from '@angular/core';

import { accountOperations } from './api/accounts';
import { credentialOperations } from './api/credentials';
import { interestOperations } from './api/interests';
import { liveOperations } from './api/live';
import { organizationOperations } from './api/organizations';
import { placeOperations } from './api/places';
import { productOperations } from './api/products';
import { verificationOperations } from './api/verification';
import { RestClient } from './rest-client';

function allOperations(client: RestClient) {
  return {
    ...accountOperations(client),
    ...credentialOperations(client),
    ...interestOperations(client),
    ...liveOperations(client),
    ...organizationOperations(client),
    ...placeOperations(client),
    ...productOperations(client),
    ...verificationOperations(client),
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
