import { computed } from '@angular/core';

import { environment } from '../../../environments/environment';
import { regionBanners, takingTurns } from '../../helpers/region-banners';

/** Banners that have a place of their own, too. */
const GAME_SHOW = 1;
const POLL = 50;

export type HomeBanners = ReturnType<typeof homeBanners>;

/** The banners of the member's region, some of which have places of their own. */
export function homeBanners() {
  const all = regionBanners('home', (banners) => {
    // The pages of the poll's channel read it.
    localStorage.setItem('pollingLumavoads', JSON.stringify(banners.find(({ id }) => id === POLL) ?? null));
  });
  const withID = (wanted: number) => all()?.find(({ id }) => id === wanted);

  return {
    pictures: computed(() => all()?.map(({ url }) => url) ?? []),
    isLoading: computed(() => !all()),
    banner: takingTurns(all),
    pollingLumavoads: computed(() => withID(POLL)),
    livegameshowbanner: computed(() => withID(GAME_SHOW)?.url ?? environment.gameShowBanner),
  };
}
