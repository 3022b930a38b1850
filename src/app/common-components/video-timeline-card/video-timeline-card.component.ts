/*
 * Puts a post's title, an optional donate button and the video's picture into a post card, with
 * the duration projected into the picture as its badge. All of it hangs on `post().video`.
 */
import { Component, input } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { PostModel } from '../../models/post.model';
import { DonateButtonComponent } from '../post-card/donate-button.component';
import { PostCardComponent } from '../post-card/post-card.component';
import { VideoPictureComponent } from './video-picture.component';

/** The way to a video. A post that has lost its video draws nothing. */
@Component({
  selector: 'app-video-timeline-card',
  imports: [DonateButtonComponent, IconDirective, PostCardComponent, VideoPictureComponent],
  template: `
    @if (post().video; as video) {
      <app-post-card type="Video" [post]="post()">
        <h2>{{ post().title }}</h2>
        @if (video.isDonationCollectionEnabled === true && video.isPaidContent === false) {
          <div class="buttons">
            <app-donate-button contentType="Video" [post]="post()" [contentID]="video.customIdentifier" />
          </div>
        }
        <app-video-picture [post]="post()" [video]="video">
          <span class="badge"><ion-icon name="play-arrow-fill" />{{ video.duration }}</span>
        </app-video-picture>
      </app-post-card>
    }
  `,
})
export class VideoTimelineCardComponent {
  /**
   * The donate button needs `isDonationCollectionEnabled` to be exactly true and `isPaidContent`
   * exactly false. If either is undefined or null, there is no button.
   */
  readonly post = input.required<PostModel>();
}
