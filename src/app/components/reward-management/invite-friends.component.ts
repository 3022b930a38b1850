/*
 * Lets the member share a referral code and shows how many have signed up with it. The code, the
 * banners, the referred members and the share action all come from one invitation object; only the
 * rules of the reward are requested here. The button names no app, so invite_now falls back to
 * "other", by which the member chooses the app.
 */
import { Component, computed, inject } from '@angular/core';
import { IonButton, IonContent, IonSkeletonText } from '@ionic/angular';

import { FigureComponent } from '../../common-components/figure.component';
import { PictureComponent } from '../../common-components/picture.component';
import { ApiService } from '../../services/api.service';
import { loadedValue } from '../../services/lists/loaded-value';
import { invitation } from './invitation';
import { OwnCodeComponent } from './own-code.component';
import { RewardPolicyComponent } from './reward-policy.component';

/** The id of the reward for invitations, which has no time limit. */
const INVITATIONS = 1;

/** The member's referral code, to be shared with friends. */
@Component({
  selector: 'app-invite-friends',
  imports: [
    FigureComponent,
    IonButton,
    IonContent,
    IonSkeletonText,
    OwnCodeComponent,
    PictureComponent,
    RewardPolicyComponent,
  ],
  template: `
    <ion-content class="cards">
      @if (!hasNoBanner()) {
        @if (invitation.banners()?.[0]; as banner) {
          <app-picture class="banner" natural [shape]="9 / 4" [src]="banner.url" />
        } @else if (invitation.banners.isLoading()) {
          <ion-skeleton-text class="banner" [animated]="true" />
        }
        <div class="lead">
          <img src="./assets/img/icons/wallet.png" alt="" />
          <p>Share your referral link and invite your friends via SMS, Email or Whatsapp & earn coins.</p>
        </div>
      }
      <section class="card">
        <app-own-code [code]="invitation.referralCode" />
        <ion-button expand="block" (click)="invitation.invite_now()">Invite Friends</ion-button>
        <p>
          <app-figure again="Load your referred members" [of]="[invitation.memberModels]">
            Your referred members: <strong>{{ invitation.memberModels()?.length ?? 0 }}</strong>
          </app-figure>
        </p>
      </section>
      <app-reward-policy heading="How it works" [lines]="rewardPolicy()" />
    </ion-content>
  `,
  styleUrl: './invitation.scss',
})
export class InviteFriendsComponent {
  private readonly api = inject(ApiService);

  /**
   * The call reaches the imported function, not this field. It has to run while the component is
   * being created, because it calls inject.
   */
  protected readonly invitation = invitation();
  /**
   * True only for a list that has come and is empty. While the banners are undefined this is
   * false, so the lead text stays and the skeleton can show.
   */
  protected readonly hasNoBanner = computed(() => this.invitation.banners()?.length === 0);
  /**
   * The key is a constant, so nothing on this page changes which rules are requested.
   */
  protected readonly rewardPolicy = loadedValue(
    () => INVITATIONS,
    (id) => this.api.getRewardPolicy(id),
  );
}
