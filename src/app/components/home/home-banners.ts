import { computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, EMPTY, interval } from 'rxjs';

import { environment } from '../../../environments/environment';
import { LumavoAdsModel } from '../../models/advert.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';

/** Milliseconds for which each banner shows. */
const TIME_TO_LOOK = 5000;

/** Banners that have a place of their own, too. */
const GAME_SHOW = 1;
const POLL = 50;

export type HomeBanners = ReturnType<typeof homeBanners>;

/** The banners of the member's region, which take turns for as long as the home page exists, covered or not. */
export function homeBanners() {
  const api = inject(ApiService);
  const { regionID, memberID } = inject(AuthenticationService);
  const destroyRef = inject(DestroyRef);

  const all = signal<readonly LumavoAdsModel[] | undefined>(undefined);
  const turn = signal(0);
  const withID = (wanted: number) => all()?.find(({ id }) => id === wanted);

  api
    .GetLumavoBanners(regionID, 'home', memberID)
    .pipe(
      catchError(() => EMPTY),
      takeUntilDestroyed(),
    )
    .subscribe(({ status, data }) => {
      if (status !== 'success') return;
      all.set(data);
      // The pages of the poll's channel read it.
      localStorage.setItem('pollingLumavoads', JSON.stringify(withID(POLL) ?? null));
      interval(TIME_TO_LOOK)
        .pipe(takeUntilDestroyed(destroyRef))
        .subscribe(() => turn.update((last) => last + 1));
    });

  return {
    lumavoads: computed(() => all() ?? []),
    isLoading: computed(() => !all()),
    banner: computed(() => {
      const banners = all() ?? [];
      return banners[turn() % banners.length];
    }),
    pollingLumavoads: computed(() => withID(POLL)),
    livegameshowbanner: computed(() => withID(GAME_SHOW)?.url ?? environment.gameShowBanner),
  };
}
