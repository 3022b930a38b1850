import { inject, signal } from '@angular/core';
import { map, Observable, switchMap, tap } from 'rxjs';

import { unlessRefused } from '../../helpers/accepted';
import { CountryModel } from '../../models/country.model';
import { PaymentServiceModel } from '../../models/payments.model';
import { Reply } from '../../models/reply.model';
import { AuthenticationService } from '../authentication.service';
import { loadedList } from '../lists/loaded-list';

export type PaymentServices = ReturnType<typeof loadedList<PaymentServiceModel, unknown>>;

/** What a channel is paid in, and the services that take money for it, without those that `leaveOut` names by their ids. */
export function channelPayments(
  channelID: () => number | undefined,
  servicesIn: (country: CountryModel) => Observable<Reply<PaymentServiceModel[]>>,
  leaveOut: () => readonly number[],
) {
  const authentication = inject(AuthenticationService);
  const currency = signal('');
  const services: PaymentServices = loadedList(channelID, (id) =>
    authentication.GetCountryByCommunityID(id).pipe(
      unlessRefused(),
      tap(({ data }) => currency.set(data.currency)),
      switchMap(({ data }) => servicesIn(data).pipe(unlessRefused())),
      map((reply) => ({ ...reply, data: reply.data.filter(({ id }) => !leaveOut().includes(id)) })),
    ),
  );
  return { currency: currency.asReadonly(), services };
}
