/*
 * Loads the banners of one place through `loadedValue`, with the region from `memberRegion` as its
 * input. The rows that get past `unlessRefused` also go to `arrived`.
 */
import { inject } from '@angular/core';
import { tap } from 'rxjs';

import { unlessRefused } from '../helpers/accepted';
import { BannerPlace, LumavoAdsModel } from '../models/advert.model';
import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';
import { LoadedValue, loadedValue } from './lists/loaded-value';
import { memberRegion } from './member-region';

/** The banners of the member's region for a place in the app. */
export function regionBanners(
  place: BannerPlace,
  arrived: (banners: LumavoAdsModel[]) => void = () => undefined,
): LoadedValue<LumavoAdsModel[]> {
  // `inject` runs in the call itself, so this function needs an injection context, such as a field
  // initialiser.
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  return loadedValue(memberRegion(), (regionID) =>
    api.GetLumavoBanners(regionID, place, authentication.memberID).pipe(
      unlessRefused(),
      tap(({ data }) => arrived(data)),
    ),
  );
}
