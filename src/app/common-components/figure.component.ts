import { Component, computed, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

/** What a figure comes from: a loaded list or value. */
export interface Source {
  readonly isLoading: () => boolean;
  readonly failed: () => boolean;
  readonly reload: () => void;
}

/**
 * Stands around a sum, a balance or a count by which the member decides: what is not known is not zero. Where it could not
 * be loaded, a tap asks for it again.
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
  /** What the button says that loads it again. */
  readonly again = input('Try again');

  protected readonly isLoading = computed(() => this.of().some((source) => source.isLoading()));
  protected readonly missing = computed(() => this.of().filter((source) => source.failed()));

  protected loadAgain(): void {
    for (const source of this.missing()) source.reload();
  }
}
