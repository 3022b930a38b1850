/*
 * Shows a heading with one paragraph for each rule, and no card at all while the rules are
 * undefined or the list is empty.
 */
import { Component, input } from '@angular/core';

import { RewardPolicyLine } from '../../models/reward.model';

/** The rules of a reward, when it has any. */
@Component({
  selector: 'app-reward-policy',
  template: `
    @if (lines()?.length) {
      <section class="card">
        <h2>{{ heading() }}</h2>
        @for (line of lines(); track $index) {
          <p>{{ line.policy }}</p>
        }
      </section>
    }
  `,
  styles: `
    h2 {
      font-size: var(--text-lead);
      font-weight: 700;
    }

    p {
      margin: var(--space-2) 0 0;
      color: var(--color-text-quiet);
      overflow-wrap: anywhere;
    }
  `,
})
export class RewardPolicyComponent {
  readonly heading = input.required<string>();
  /**
   * Undefined is allowed, so that a parent can bind a value that is still loading.
   */
  readonly lines = input.required<readonly RewardPolicyLine[] | undefined>();
}
