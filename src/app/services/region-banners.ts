import { computed, effect, inject, Signal, signal } from '@angular/core';
import { interval, tap } from 'rxjs';

import { unlessRefused } from '../helpers/accepted';
import { BannerPlace, LumavoAdsModel } from '../models/advert.model';
import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';
import { LoadedValue, loadedValue } from './lists/loaded-value';
import { memberRegion } from './member-region';

/** Milliseconds for which each banner shows. */
const TIME_TO_LOOK = 5000;

/** The banners of the member's region for a place in the app. */
export function regionBanners(
  place: BannerPlace,
  arrived: (banners: LumavoAdsModel[]) => void = () => undefined,
): LoadedValue<LumavoAdsModel[]> {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  return loadedValue(memberRegion(), (regionID) =>
    api.GetLumavoBanners(regionID, place, authentication.memberID).pipe(
      unlessRefused(),
      tap(({ data }) => arrived(data)),
    ),
  );
}

/** The banner on show. They take turns for as long as the page exists, covered or not. */
export function takingTurns(banners: Signal<LumavoAdsModel[] | undefined>): Signal<LumavoAdsModel | undefined> {
  const turn = signal(0);
  effect((onCleanup) => {
    if (!banners()?.length) return;
    const rotation = interval(TIME_TO_LOOK).subscribe(() => turn.update((last) => last + 1));
    onCleanup(() => rotation.unsubscribe());
  });
  return computed(() => {
    const all = banners() ?? [];
    return all[turn() % all.length];
  });
}
