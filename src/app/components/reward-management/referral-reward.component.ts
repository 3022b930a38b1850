/*
 * Leads a new member through the survey, the invitation and the reminder while the day for the
 * reward runs. The steps come from the back end and decide what is complete; the sign-up date
 * decides whether the offer is open and feeds the countdown, and the region decides which parts
 * apply. Steps, banners and rules are joined into one page state. After the survey the steps are
 * changed in place or loaded again.
 */
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonButton, IonContent } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { unlessRefused } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { clock } from '../../helpers/pages/clock';
import { onVisit } from '../../helpers/pages/on-visit';
import { PAKISTAN, UNITED_STATES } from '../../helpers/regions';
import { longTime } from '../../helpers/times';
import { RewardSteps } from '../../models/reward.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList, oneRow } from '../../services/lists/loaded-list';
import { loadedValue } from '../../services/lists/loaded-value';
import { together } from '../../services/lists/together';
import { memberRegion } from '../../services/member-region';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { answerSurvey } from '../modals/survey-questions-modal/survey-questions-modal.component';
import { secondsToClaim } from './claim-time';
import { invitation } from './invitation';
import { OwnCodeComponent } from './own-code.component';
import { ReferralStepsComponent } from './referral-steps.component';
import { RewardPolicyComponent } from './reward-policy.component';
import { REFERRAL } from './reward-target';

/** Three steps by which new members earn a reward, within a day after they have signed up. */
@Component({
  selector: 'app-referral-reward',
  imports: [
    IconDirective,
    IonButton,
    IonContent,
    ListStateComponent,
    OwnCodeComponent,
    PictureComponent,
    ReferralStepsComponent,
    RewardPolicyComponent,
    RouterLink,
  ],
  templateUrl: './referral-reward.component.html',
  styleUrls: ['./invitation.scss', './referral-reward.component.scss'],
})
export class ReferralRewardComponent {
  /** The reward whose rules stand on the page: unless given, the one for inviting friends. */
  readonly reward_id = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);

  protected readonly invitation = invitation();
  /**
   * A missing id, "0" or text that is no number all fall back to REFERRAL, since NaN and 0 are
   * falsy; "5" asks for reward 5.
   */
  protected readonly rewardPolicy = loadedValue(
    () => Number(this.reward_id()) || REFERRAL,
    (id) => this.api.getRewardPolicy(id),
  );

  protected readonly steps = loadedList(
    () => this.authentication.memberID,
    (id) => this.api.GetStepsDetails(id).pipe(unlessRefused(), oneRow()),
    onVisit,
  );
  protected readonly page = together(this.steps, this.invitation.banners, this.rewardPolicy);
  /**
   * Each step counts as done from 1 upwards, and all three must be.
   */
  protected readonly isComplete = ({ step_1, step_2, step_3 }: RewardSteps) => step_1 > 0 && step_2 > 0 && step_3 > 0;

  /**
   * Must stand above isOpen, which reads it at once: fields are initialised in order.
   */
  private readonly dateCreated = this.authentication.currentUserValue?.dateCreated;
  /** Judged once: who is on the page when the time runs out keeps it. */
  protected readonly isOpen = secondsToClaim(this.dateCreated) >= 0;
  private readonly now = clock();
  /**
   * Passing the ticking time makes this recompute; the default Date.now() would not be tracked. It
   * stops at 0, because the page may stay open after the end: 5 seconds late still shows 0.
   */
  protected readonly newshowtimer = computed(() => longTime(Math.max(secondsToClaim(this.dateCreated, this.now()), 0)));

  private readonly region = memberRegion();
  protected readonly hasSteps = computed(() => this.region() === PAKISTAN);
  /**
   * True for every region except one, so it can hold where hasSteps does not.
   */
  protected readonly hasAmount = computed(() => this.region() !== UNITED_STATES);
  private readonly reminding = oneAtATime();

  protected async opneSurveyQuestionModal(): Promise<void> {
    // The copy sets step_1 without another request, which is enough for the invitation to become
    // the next step.
    if (await answerSurvey(this.dialogs)) this.steps.change((steps) => ({ ...steps, step_1: 1 }));
    // An answer may have got lost: the back end knows.
    else this.steps.reload();
  }

  protected sendNotificationsForReminder(): void {
    void this.reminding.run(async () => {
      // firstValueFrom turns the answer into a promise that the runner can wait for; it rejects
      // when the request fails.
      const { message } = await firstValueFrom(this.api.SendRewardUpdateNotification(this.authentication.memberID));
      // The text comes from the back end; nothing else of the answer is read.
      this.notifications.showWarning(message);
    });
  }
}
