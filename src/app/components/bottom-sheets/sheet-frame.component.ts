import { booleanAttribute, Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

/** A sheet's heading, what scrolls below it, and what is marked as `foot`, which stays in sight. */
@Component({
  selector: 'app-sheet-frame',
  imports: [IonIcon],
  template: `
    @if (heading()) {
      <h2>
        @if (icon()) {
          <ion-icon [name]="icon()" />
        }
        {{ heading() }}
      </h2>
    }
    <!-- The kit knows by this class that a finger scrolls here, and drags the sheet only at the top. -->
    <div class="ion-content-scroll-host"><ng-content /></div>
    <ng-content select="[foot]" />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      max-height: 92vh;
    }

    // A list that is still to come must not make the sheet jump.
    :host(.tall) {
      height: 88vh;
    }

    h2 {
      flex: none;
      margin: 0;
      padding: var(--space-5) var(--space-4) var(--space-3);
      font-size: var(--text-title);
      font-weight: 700;
      overflow-wrap: anywhere;
    }

    ion-icon {
      vertical-align: -0.15em;
      color: var(--color-accent);
    }

    div {
      flex: 1 1 auto;
      min-height: 0;
      overflow-y: auto;
      overscroll-behavior: contain;
      padding: 0 var(--space-4) var(--space-4);
    }
  `,
  host: { '[class.tall]': 'tall()' },
})
export class SheetFrameComponent {
  readonly heading = input('');
  readonly icon = input('');
  readonly tall = input(false, { transform: booleanAttribute });
}
