import { inject, InjectionToken } from '@angular/core';

import { cartOperations } from './api/cart';
import { credentialOperations } from './api/credentials';
import { orderOperations } from './api/orders';
import { paymentOperations } from './api/payments';
import { placeOperations } from './api/places';
import { productOperations } from './api/products';
import { walletOperations } from './api/wallet';
import { RestClient } from './rest-client';

function allOperations(client: RestClient) {
  return {
    ...cartOperations(client),
    ...credentialOperations(client),
    ...orderOperations(client),
    ...paymentOperations(client),
    ...placeOperations(client),
    ...productOperations(client),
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
