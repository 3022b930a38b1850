/*
 * Presents the weekly reward with its banners, rules and winners. The reward named in the address
 * is loaded only for its title and to tell whether anything is on offer; the rules are those of
 * WEEKLY_REWARD whatever the id. All four requests are joined into one page state.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { showTitle } from '../../helpers/pages/show-title';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { loadedValue } from '../../services/lists/loaded-value';
import { together } from '../../services/lists/together';
import { whenRegionChanges } from '../../services/member-region';
import { regionBanners } from '../../services/region-banners';
import { Screens } from '../../services/screens';
import { RewardPolicyComponent } from './reward-policy.component';

/** The programme that this page presents, whichever reward has led here. */
const WEEKLY_REWARD = 11;

/** The weekly reward: its rules and the last winners. */
@Component({
  selector: 'app-rewards-details',
  imports: [EmptyStateComponent, IonContent, ListStateComponent, PictureComponent, RewardPolicyComponent],
  templateUrl: './rewards-details.component.html',
  styleUrl: './rewards-details.component.scss',
})
export class RewardsDetailsComponent {
  /**
   * Must stand above rewards, which takes this signal itself as its key while the fields are being
   * initialised.
   */
  readonly reward_id = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  protected readonly screens = inject(Screens);

  protected readonly defaultAvatar = environment.defaultAvatar;
  protected readonly banners = regionBanners('weekly-reward');
  protected readonly rewardPolicy = loadedValue(
    () => WEEKLY_REWARD,
    (id) => this.api.getRewardPolicy(id),
  );
  /**
   * The winner list takes no parameters, so a constant serves as the key.
   */
  protected readonly winners = loadedValue(
    () => true,
    () => this.api.GetWeeklyRewardWinnerList(),
  );
  /**
   * The region is read inside the request and is not part of the key, so a change of region has to
   * be passed on by hand, as the constructor does.
   */
  private readonly rewards = loadedList(this.reward_id, (id) =>
    this.api.GetAllRewards(Number(id), this.authentication.regionID),
  );
  protected readonly page = together(this.rewards, this.banners, this.rewardPolicy, this.winners);
  /** The reward's markup only tells whether there is anything to show. */
  protected readonly isOffered = computed(() => !!this.rewards.rows()[0]?.html);

  constructor() {
    whenRegionChanges(() => this.rewards.renew());
    // Empty while loading, so that the fallback title doesn't flash up before the real one. It is
    // used only when no row or no type has come.
    showTitle(() => (this.rewards.isLoading() ? '' : (this.rewards.rows()[0]?.reward_type ?? 'Rewards Details')));
  }
}
