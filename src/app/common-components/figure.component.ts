import { Component, computed, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

/** What a figure comes from: a loaded list or value. */
export interface Source {
  readonly isLoading: () => boolean;
  readonly failed: () => boolean;
  readonly reload: () => void;
}

/**
 * Stands around a sum, a balance or a count on which the member bases a decision, and never shows zero for what is not known. If
 * it could not be loaded, a button loads it again.
 */
@Component({
  selector: 'app-figure',
  imports: [IonSkeletonText],
  template: `
    @if (isLoading()) {
      <ion-skeleton-text role="img" aria-label="Loading" [animated]="true" />
    } @else if (missing().length) {
      <button type="button" class="link" (click)="loadAgain()">{{ again() }}</button>
    } @else {
      <ng-content />
    }
  `,
  styles: `
    ion-skeleton-text {
      display: inline-block;
      width: 4em;
      margin: 0;
      vertical-align: middle;
    }

    button {
      margin: calc(-1 * var(--space-3)) 0;
      padding: 0;
    }
  `,
})
export class FigureComponent {
  readonly of = input.required<readonly Source[]>();
  /** The text of the button that loads the figure again. */
  readonly again = input('Try again');

  protected readonly isLoading = computed(() => this.of().some((source) => source.isLoading()));
  protected readonly missing = computed(() => this.of().filter((source) => source.failed()));

  protected loadAgain(): void {
    for (const source of this.missing()) source.reload();
  }
}
