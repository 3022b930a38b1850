import { Component, input } from '@angular/core';

import { IconDirective } from '../helpers/icon.directive';

/** A part of a timeline with a heading and tiles below it. A link among them stands beside the heading. */
@Component({
  selector: 'app-timeline-section',
  imports: [IconDirective],
  template: `
    <header>
      <ion-icon [name]="icon()" />
      <h2>{{ heading() }}</h2>
      <ng-content select="a" />
    </header>
    <ng-content />
  `,
  host: { class: 'timeline-card' },
  styles: `
    header {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      padding: var(--space-3) var(--space-4);
    }

    ion-icon {
      flex: none;
      color: var(--color-accent);
      font-size: 24px;
    }

    h2 {
      flex: 1;
      line-height: 1.2;
      font-size: var(--text-lead);
      font-weight: 700;
    }
  `,
})
export class TimelineSectionComponent {
  readonly icon = input.required<string>();
  readonly heading = input.required<string>();
}
