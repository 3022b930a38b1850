import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { CommentBoxComponent } from '../../components/bottom-sheets/comments/comment-box.component';
import { CommentListComponent } from '../../components/bottom-sheets/comments/comment-list.component';
import { EmptyStateComponent } from '../empty-state.component';
import { ListStateComponent } from '../list-state.component';
import { PlaceholderPostsComponent } from '../placeholder-posts.component';
import { ShownPost } from './shown-post';

/** A page that shows one post whole, and its comments below. What is marked as `stage` stands above, also while it loads. */
@Component({
  selector: 'app-post-page',
  imports: [
    CommentBoxComponent,
    CommentListComponent,
    EmptyStateComponent,
    IonContent,
    ListStateComponent,
    PlaceholderPostsComponent,
  ],
  template: `
    <ion-content class="cards">
      @if (canComment()) {
        <app-comment-box [comments]="shown().comments" />
      }
      <ng-content select="[stage]" />
      <app-list-state [list]="shown()">
        <app-placeholder-posts placeholder text="Please wait..." />
        @if (isWhole() || !apology()) {
          <article class="timeline-card post-page"><ng-content /></article>
        } @else {
          <app-empty-state [text]="apology()" />
        }
        @if (isWhole()) {
          <section class="timeline-card post-page">
            <h2>Comment{{ shown().comments.countText() }}</h2>
            <app-comment-list [comments]="shown().comments" />
          </section>
        }
      </app-list-state>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }

    article {
      margin-top: var(--space-3);
    }

    // Leaves room for the round button that writes a comment, or it would cover the last one.
    section {
      margin-bottom: 88px;
    }

    app-comment-list {
      display: block;
      padding: 0 var(--space-4);
    }
  `,
})
export class PostPageComponent {
  readonly shown = input.required<ShownPost>();
  /** The post has the part that this page shows, such as its picture or event. */
  readonly isWhole = input.required<boolean>();
  /** The text that shows if the post lacks that part. If it is empty, the page shows what there is. */
  readonly apology = input('Something went wrong');
  readonly canComment = input(true);
}
