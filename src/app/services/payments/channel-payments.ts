import { computed, inject, signal } from '@angular/core';
import { Observable } from 'rxjs';

import { ifAccepted } from '../../helpers/accepted';
import { Purpose, servicesFor } from '../../helpers/payments/ways';
import { CountryModel } from '../../models/country.model';
import { PaymentServiceModel } from '../../models/payments.model';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';
import { loadedList } from '../lists/loaded-list';

export type PaymentServices = ReturnType<typeof loadedList<PaymentServiceModel, unknown>>;

/**
 * The currency of a channel, and the services that can take money for it. They are those of the channel's country, unless
 * `servicesIn` names others. If the back end refuses the country or the services, there are none.
 */
export function channelPayments(
  channelID: () => number | undefined,
  purpose: () => Purpose,
  servicesIn?: (countryID: number) => Observable<Reply<PaymentServiceModel[] | null>>,
) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const country = signal<CountryModel | undefined>(undefined);
  const all = loadedList(channelID, (channel) =>
    authentication.GetCountryByCommunityID(channel).pipe(
      ifAccepted((found) => {
        country.set(found);
        return servicesIn?.(found.id) ?? api.getMerchantPaymentServicesRegionwise(found.id, 'payment');
      }),
    ),
  );
  /** The services depend on the member's country, which may only become known later. */
  const rows = computed(() => servicesFor(purpose(), all.rows(), country()?.id === authentication.regionID));
  const services: PaymentServices = { ...all, rows };
  return { purpose, currency: computed(() => country()?.currency ?? ''), services };
}
