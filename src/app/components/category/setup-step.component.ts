/*
 * Draws a bar of three parts, then the projected content, then a line with the step's number and
 * its task. It keeps no state: both values come from the parent. A part is coloured when its
 * number is not above the step, so step 2 fills two parts and leaves the third grey.
 */
import { Component, input } from '@angular/core';

/** The box above a choice: how far the member has come, what is said between the tags, and what to do now. */
@Component({
  selector: 'app-setup-step',
  host: { class: 'panel' },
  template: `
    <div class="progress" aria-hidden="true">
      @for (part of [1, 2, 3]; track part) {
        <span [class.reached]="part <= step()"></span>
      }
    </div>
    <ng-content />
    <p class="task">
      <strong>Step {{ step() }}:</strong> {{ task() }}
    </p>
  `,
  styles: `
    :host {
      display: block;
      margin: var(--space-4);
      padding: var(--space-5) var(--space-4);
    }

    .progress {
      display: flex;
      gap: var(--space-2);
      margin-bottom: var(--space-4);
    }

    .progress span {
      flex: 1;
      height: 6px;
      background: var(--color-line);
      border-radius: var(--radius-round);
    }

    .progress .reached {
      background: var(--color-accent);
    }

    .task {
      margin: var(--space-4) 0 0;
      font-size: var(--text-lead);
    }

    strong {
      color: var(--color-accent);
    }
  `,
})
export class SetupStepComponent {
  /**
   * The type allows just the numbers that the template's bar has parts for, so a fourth step needs
   * a change in both places.
   */
  readonly step = input.required<1 | 2 | 3>();
  readonly task = input.required<string>();
}
