import { Component, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

/** Grey cards in the shape of the posts and sessions that are loading. */
@Component({
  selector: 'app-placeholder-posts',
  imports: [IonSkeletonText],
  template: `
    @if (text()) {
      <p class="quiet">{{ text() }}</p>
    }
    @for (post of [1, 2, 3]; track post) {
      <article class="panel">
        <ion-skeleton-text class="avatar" [animated]="true" />
        <ion-skeleton-text class="name" [animated]="true" />
        <ion-skeleton-text class="age" [animated]="true" />
        <ion-skeleton-text [animated]="true" />
        <ion-skeleton-text class="picture" [animated]="true" />
        <ion-skeleton-text class="actions" [animated]="true" />
      </article>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      padding: var(--space-3) var(--space-4);
      // Mostly, the posts are there before the grey cards appear.
      animation: appear 200ms 200ms backwards;
    }

    @keyframes appear {
      from {
        opacity: 0;
      }
    }

    p {
      margin: var(--space-1) 0 0;
    }

    article {
      display: grid;
      grid-template-columns: 40px 1fr;
      gap: var(--space-2) var(--space-3);
      padding: var(--space-4);
    }

    ion-skeleton-text {
      grid-column: 1 / -1;
      margin: 0;
    }

    .avatar {
      grid-area: 1 / 1 / span 2;
      height: 40px;
      border-radius: var(--radius-round);
    }

    .name,
    .age {
      grid-column: 2;
      align-self: center;
      height: 12px;
    }

    .name {
      width: 60%;
    }

    .picture {
      height: 160px;
      border-radius: var(--radius-small);
    }

    .actions {
      height: 30px;
    }
  `,
  host: { 'aria-busy': 'true', 'aria-label': 'Please wait...' },
})
export class PlaceholderPostsComponent {
  /** A line above the grey cards. */
  readonly text = input('');
}
