/*
 * Shows the countdown that `eventStage` works out, with one box for each unit. The parts are
 * computed from the start time and the clock, so they follow a change of either. Boxes are tracked
 * by unit, so a new count updates its box instead of replacing it.
 */
import { Component, computed, input } from '@angular/core';

import { clock } from '../helpers/pages/clock';
import { eventStage } from '../helpers/pages/event-clock';

/** Counts down to a moment that is still to come. */
@Component({
  selector: 'app-time-left',
  template: `
    @for (part of parts(); track part.unit) {
      <span>
        <strong>{{ part.count }}</strong>
        {{ part.unit }}
      </span>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }

    span {
      flex: 1 0 2.75rem;
      padding: var(--space-2) 0;
      color: var(--color-text-quiet);
      font-size: var(--text-small);
      text-align: center;
      background: var(--color-surface-quiet);
      border-radius: var(--radius-small);
    }

    strong {
      display: block;
      color: var(--color-text);
      font-size: var(--text-title);
      font-variant-numeric: tabular-nums;
    }
  `,
  host: { role: 'timer' },
})
export class TimeLeftComponent {
  readonly until = input.required<string>();

  /**
   * Reading this signal inside `parts` is what makes the countdown move on.
   */
  private readonly now = clock();

  protected readonly parts = computed(() => eventStage({ startTime: this.until() }, this.now()).countdown);
}
