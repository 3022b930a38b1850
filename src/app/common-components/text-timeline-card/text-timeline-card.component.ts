import { Component, inject, input } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { DonateButtonComponent } from '../post-card/donate-button.component';
import { PostCardComponent } from '../post-card/post-card.component';
import { WrittenWordsComponent } from './written-words.component';

/** A few words, on a picture or a plain ground. */
@Component({
  selector: 'app-text-timeline-card',
  imports: [DonateButtonComponent, PostCardComponent, WrittenWordsComponent],
  template: `
    <app-post-card type="Text" [post]="post()" [isPin]="isPin()">
      @if (post().text) {
        <div class="layers">
          <button type="button" class="picture" (click)="screens.text(post().id)">
            <app-written-words [post]="post()" />
          </button>
          @if (post().isDonationRequire) {
            <app-donate-button class="strip" contentType="Text" [post]="post()" [contentID]="post().sqlID ?? 0" />
          }
        </div>
      }
    </app-post-card>
  `,
})
export class TextTimelineCardComponent {
  readonly post = input.required<PostModel>();
  readonly isPin = input(false);

  protected readonly screens = inject(Screens);
}
