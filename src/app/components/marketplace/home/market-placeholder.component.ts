import { Component } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

import { PlaceholderPostsComponent } from '../../../common-components/placeholder-posts.component';

/** Grey shapes of the sections and posts that are loading. */
@Component({
  selector: 'app-market-placeholder',
  imports: [IonSkeletonText, PlaceholderPostsComponent],
  template: `
    <div class="timeline-card">
      @for (category of [1, 2, 3, 4, 5, 6, 7]; track category) {
        <ion-skeleton-text class="category" [animated]="true" />
      }
    </div>
    <div class="timeline-card">
      @for (session of [1, 2, 3]; track session) {
        <ion-skeleton-text class="session" [animated]="true" />
      }
    </div>
    <app-placeholder-posts />
  `,
  styles: `
    :host {
      display: block;
      padding-top: var(--space-3);
    }

    div {
      display: flex;
      gap: var(--space-3);
      padding: var(--space-4);
    }

    ion-skeleton-text {
      flex: none;
      margin: 0;
    }

    .category {
      width: 70px;
      height: 70px;
      border-radius: var(--radius-round);
    }

    .session {
      width: 170px;
      height: 170px;
      border-radius: var(--radius);
    }

    app-placeholder-posts {
      padding-top: 0;
    }
  `,
})
export class MarketPlaceholderComponent {}
