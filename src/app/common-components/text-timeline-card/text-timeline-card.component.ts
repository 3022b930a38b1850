/*
 * Joins the post card with the words of a text post: both get the same post, and the words are
 * projected into the card, which alone receives the pin flag.
 */
import { Component, input } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { PostCardComponent } from '../post-card/post-card.component';
import { PostWordsComponent } from './post-words.component';

/** A few words, on a picture or a plain ground. */
@Component({
  selector: 'app-text-timeline-card',
  imports: [PostCardComponent, PostWordsComponent],
  template: `
    <app-post-card type="Text" [post]="post()" [isPin]="isPin()"><app-post-words [post]="post()" /></app-post-card>
  `,
})
export class TextTimelineCardComponent {
  readonly post = input.required<PostModel>();
  readonly isPin = input(false);
}
