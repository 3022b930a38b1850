import { inject, signal } from '@angular/core';
import { map, Observable, switchMap, tap } from 'rxjs';

import { noneIfRefused, unlessRefused } from '../../helpers/accepted';
import { Purpose, servicesFor } from '../../helpers/payments/ways';
import { PaymentServiceModel } from '../../models/payments.model';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';
import { loadedList } from '../lists/loaded-list';

export type PaymentServices = ReturnType<typeof loadedList<PaymentServiceModel, unknown>>;

/** What a channel is paid in, and the services that take money for this purpose: of those in its country, unless others are named. */
export function channelPayments(
  channelID: () => number | undefined,
  purpose: () => Purpose,
  servicesIn?: (countryID: number) => Observable<Reply<PaymentServiceModel[]>>,
) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const currency = signal('');
  const services: PaymentServices = loadedList(channelID, (channel) =>
    authentication.GetCountryByCommunityID(channel).pipe(
      unlessRefused(),
      tap(({ data }) => currency.set(data.currency)),
      switchMap(({ data: { id } }) =>
        (servicesIn?.(id) ?? api.getMerchantPaymentServicesRegionwise(id, 'payment')).pipe(
          noneIfRefused(),
          map((reply) => ({
            ...reply,
            data: servicesFor(purpose(), reply.data ?? [], id === authentication.regionID),
          })),
        ),
      ),
    ),
  );
  return { purpose, currency: currency.asReadonly(), services };
}
