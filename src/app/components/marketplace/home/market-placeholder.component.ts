/*
 * Draws animated grey shapes while posts load. At the first load these are three rows of tiles, a
 * card with a picture and four lines, and then the placeholder posts without a text. Later loads
 * show the placeholder posts alone, with "Please wait...".
 */
import { Component, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

import { PlaceholderPostsComponent } from '../../../common-components/placeholder-posts.component';

/** Grey shapes of the posts that are loading and, at the first time, of the sections among them. */
@Component({
  selector: 'app-market-placeholder',
  imports: [IonSkeletonText, PlaceholderPostsComponent],
  template: `
    @if (isFirst()) {
      @for (section of sections; track section.of) {
        <div class="timeline-card">
          @for (tile of section.tiles; track tile) {
            <ion-skeleton-text [class]="section.of" [animated]="true" />
          }
        </div>
      }
      <div class="timeline-card">
        <ion-skeleton-text class="picture" [animated]="true" />
        <div class="lines">
          @for (line of [1, 2, 3, 4]; track line) {
            <ion-skeleton-text [animated]="true" />
          }
        </div>
      </div>
    }
    <app-placeholder-posts [text]="isFirst() ? '' : 'Please wait...'" />
  `,
  styles: `
    :host {
      display: block;
      padding-top: var(--space-3);
    }

    .timeline-card {
      display: flex;
      gap: var(--space-3);
      padding: var(--space-4);
    }

    ion-skeleton-text {
      flex: none;
      margin: 0;
      border-radius: var(--radius);
    }

    .category {
      width: 70px;
      height: 70px;
      border-radius: var(--radius-round);
    }

    .session {
      width: 170px;
      height: 170px;
    }

    .store {
      width: 115px;
      height: 126px;
    }

    .picture {
      width: 80px;
      height: 80px;
    }

    .lines {
      display: grid;
      flex: 1;
      align-content: space-between;

      ion-skeleton-text {
        height: 14px;
      }
    }

    app-placeholder-posts {
      padding-top: 0;
    }
  `,
})
export class MarketPlaceholderComponent {
  /**
   * Decides both the extra shapes and the text, so the two can't show together.
   */
  readonly isFirst = input.required<boolean>();

  /**
   * `of` is the tracking key and also the CSS class that gives a tile its size, so a new entry
   * needs a name of its own and a style rule to match. The numbers in `tiles` are mere keys; their
   * count is what matters. Seven category tiles of 70px take 490px before gaps, and as tiles don't
   * shrink, a row may be wider than the screen.
   */
  protected readonly sections = [
    { of: 'category', tiles: [1, 2, 3, 4, 5, 6, 7] },
    { of: 'session', tiles: [1, 2, 3] },
    { of: 'store', tiles: [1, 2, 3, 4, 5] },
  ];
}
