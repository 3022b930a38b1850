/*
 * Turns the three counters of the steps into a row of buttons and reports clicks to the parent,
 * which does the work. The list is computed from the input, so a changed steps object moves the
 * highlight on by itself. Button texts differ and serve as track keys, so the rows are kept when
 * the list is rebuilt.
 */
import { Component, computed, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { RewardSteps } from '../../models/reward.model';

/** The three steps of the referral reward side by side. The next one to take stands out; the others can be taken, too. */
@Component({
  selector: 'app-referral-steps',
  imports: [IconDirective, IonButton],
  template: `
    <ol class="card">
      @for (step of shown(); track step.button) {
        <li [class.done]="step.isDone">
          <span class="picture">
            <ion-icon [name]="step.icon" />
            @if (step.isTicked) {
              <ion-icon class="badge" name="check-circle" aria-label="Done" />
            }
          </span>
          <p>{{ step.label }}</p>
          <ion-button size="small" [class.next]="step.isNext" (click)="step.take()">{{ step.button }}</ion-button>
        </li>
      }
    </ol>
  `,
  styleUrl: './referral-steps.component.scss',
})
export class ReferralStepsComponent {
  readonly steps = input.required<RewardSteps>();
  readonly survey = output();
  readonly invite = output();
  readonly remind = output();

  /**
   * A tick looks at one counter alone, but "done" also needs the steps before it. With 0, 1, 0 the
   * second step is ticked but not done, and the survey is next; with 1, 1, 0 the reminder is next;
   * with 1, 1, 1 none is.
   */
  protected readonly shown = computed(() => {
    const { step_1, step_2, step_3 } = this.steps();
    const answered = step_1 > 0;
    const invited = answered && step_2 > 0;
    return [
      {
        label: 'Complete the\nSurvey',
        icon: 'assignment',
        button: 'Claim',
        isTicked: answered,
        isDone: answered,
        isNext: !answered,
        // Once answered, the survey can't be opened again from here, unlike the other two steps.
        take: () => {
          if (!answered) this.survey.emit();
        },
      },
      {
        label: 'Invite one friend to signup',
        icon: 'person-add',
        button: 'Invite',
        isTicked: step_2 > 0,
        isDone: invited,
        isNext: answered && !invited,
        take: () => this.invite.emit(),
      },
      {
        label: 'Ask your friend(s) to complete Step 1',
        icon: 'notifications',
        button: 'Send Reminder',
        isTicked: step_3 > 0,
        isDone: invited && step_3 > 0,
        isNext: invited && step_3 === 0,
        take: () => this.remind.emit(),
      },
    ];
  });
}
