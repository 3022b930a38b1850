import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

/** A part of the home screen with tiles in a row that scrolls sideways. A button among them stands beside the heading. */
@Component({
  selector: 'app-home-section',
  host: { class: 'timeline-card' },
  imports: [IonIcon],
  template: `
    <header>
      <ion-icon aria-hidden="true" [name]="icon()" />
      <h2>{{ heading() }}</h2>
      <ng-content select="button" />
    </header>
    <div class="rail"><ng-content /></div>
  `,
  styles: `
    header {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      min-height: var(--target);
      padding: var(--space-1) var(--space-4);
    }

    ion-icon {
      color: var(--color-accent);
      font-size: 24px;
    }

    h2 {
      flex: 1;
      margin: 0;
      font-size: var(--text-lead);
      font-weight: 700;
    }
  `,
})
export class HomeSectionComponent {
  readonly icon = input.required<string>();
  readonly heading = input.required<string>();
}
