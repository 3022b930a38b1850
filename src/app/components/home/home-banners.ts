import { computed } from '@angular/core';

import { environment } from '../../../environments/environment';
import { keepPoll, pollIn } from '../../helpers/poll-banner';
import { regionBanners } from '../../services/region-banners';

/** The banner that also stands for the quiz show on air. */
const GAME_SHOW = 1;

export type HomeBanners = ReturnType<typeof homeBanners>;

/** The banners of the member's region, some of which have places of their own, too. */
export function homeBanners() {
  const all = regionBanners('home', keepPoll);

  return {
    all: computed(() => all() ?? []),
    isLoading: computed(() => !all()),
    pollingLumavoads: computed(() => pollIn(all() ?? [])),
    livegameshowbanner: computed(() => all()?.find(({ id }) => id === GAME_SHOW)?.url ?? environment.gameShowBanner),
  };
}
