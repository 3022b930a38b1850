/*
 * Draws as many grey rows as `rows` says, with an optional line of text above them, and marks the
 * element as busy for screen readers.
 */
import { Component, computed, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

/** Grey rows in the shape of a list of cards that is loading. */
@Component({
  selector: 'app-placeholder-rows',
  imports: [IonSkeletonText],
  template: `
    @if (text()) {
      <p class="quiet">{{ text() }}</p>
    }
    @for (row of numbers(); track row) {
      <div class="row panel">
        <ion-skeleton-text class="picture" [animated]="true" />
        <div class="lines">
          <ion-skeleton-text class="title" [animated]="true" />
          <ion-skeleton-text [animated]="true" />
        </div>
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      // An element that has room at its sides already sets this to 0.
      padding: 0 var(--inset, var(--space-4)) var(--space-5);
    }

    p {
      margin: var(--space-4) 0 0;
    }

    .row {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-4);
    }

    .picture {
      flex: none;
      width: 30px;
      height: 30px;
      margin: 0;
      border-radius: var(--radius-round);
    }

    .lines {
      flex: 1;
    }

    .title {
      width: 50%;
    }
  `,
  host: { 'aria-busy': 'true', 'aria-label': 'Loading' },
})
export class PlaceholderRowsComponent {
  /**
   * With 0, no row is drawn, and only the text is left if there is one.
   */
  readonly rows = input(6);
  /** A line above the grey rows. */
  readonly text = input('');

  protected readonly numbers = computed(() => Array.from({ length: this.rows() }, (_, row) => row));
}
