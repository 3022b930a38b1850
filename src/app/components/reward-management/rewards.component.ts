/*
 * Lists the rewards for the member's region and opens the one that is chosen. Each load makes two
 * requests in turn: the member's steps first, then the rewards. A choice passes through
 * rewardTarget, which works out path and query, and then to the links service.
 */
import { Component, inject } from '@angular/core';
import { IonContent, IonSkeletonText } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { BannerComponent } from '../../common-components/banner.component';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { ifAccepted } from '../../helpers/accepted';
import { onReturn } from '../../helpers/pages/on-visit';
import { Reward } from '../../models/reward.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Links } from '../../services/links';
import { loadedList } from '../../services/lists/loaded-list';
import { memberRegion } from '../../services/member-region';
import { regionBanners } from '../../services/region-banners';
import { rewardTarget } from './reward-target';

/** What the member can collect, and where. */
@Component({
  selector: 'app-rewards',
  imports: [
    BannerComponent,
    DateTextPipe,
    EmptyStateComponent,
    IonContent,
    IonSkeletonText,
    ListStateComponent,
    PictureComponent,
    PlaceholderRowsComponent,
  ],
  templateUrl: './rewards.component.html',
  styleUrl: './rewards.component.scss',
})
export class RewardsComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  protected readonly links = inject(Links);

  protected readonly headerPicture = environment.rewardsPicture;
  protected readonly giftBox = environment.giftBoxPicture;

  protected readonly banners = regionBanners('rewards');

  /**
   * The region is the key here and reaches the request as regionID. The answer about the steps is
   * not used itself: it only has to be accepted. The second request sits in a function, so that it
   * isn't built before that. Its 0 stands where the details page passes the id of one reward.
   */
  protected readonly rewards = loadedList(
    memberRegion(),
    (regionID) =>
      this.api
        .GetStepsDetails(this.authentication.memberID)
        .pipe(ifAccepted(() => this.api.GetAllRewards(0, regionID))),
    onReturn,
  );

  protected getRewardTemplate(reward: Reward): void {
    // A reward with id 5 and no link opens rewards-details with reward_id "5".
    this.links.open(rewardTarget(reward));
  }
}
