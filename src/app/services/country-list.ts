import { inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { firstValueFrom, map, shareReplay } from 'rxjs';

import { unlessRefused } from '../helpers/accepted';
import { keepTrying } from '../helpers/keep-trying';
import { Country } from '../models/country.model';
import { ApiService } from './api.service';

/** The list of all countries. It is requested until it is there, since no phone number can be checked without it. */
export function countryList() {
  const loaded = inject(ApiService)
    .getCountries()
    .pipe(
      unlessRefused(),
      keepTrying(),
      map(({ data }) => data),
      takeUntilDestroyed(),
      shareReplay(1),
    );
  return {
    rows: toSignal(loaded, { initialValue: [] as Country[] }),
    loaded,
    /** Resolves when they are there, and also when the screen has gone. */
    known: () => firstValueFrom(loaded, { defaultValue: [] }),
  };
}
