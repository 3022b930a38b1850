/*
 * Draws a video's thumbnail as one large button, and a click hands the post's id and the video's
 * address to `Screens`. Content projected by the parent lies inside the button, so a click on it
 * opens the video too.
 */
import { Component, inject, input } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { PostModel } from '../../models/post.model';
import { PostVideo } from '../../models/post-video.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';

/** The picture of a video, which opens it. Between the tags stands its `badge`. */
@Component({
  selector: 'app-video-picture',
  imports: [IconDirective, PictureComponent],
  template: `
    <button type="button" class="picture" (click)="screens.video(post().id, video().url)">
      <app-picture
        fallback="./assets/img/common/no-thumbnail-available.jpg"
        [src]="video().thumbnail ?? './assets/img/common/default-logo.jpg'"
        [alt]="'Play ' + post().title"
      />
      <ion-icon class="play-mark" name="play-arrow-fill" />
      <ng-content />
    </button>
  `,
  styles: `
    // As high as the row that it may stand in.
    button {
      height: 100%;
    }

    app-picture {
      min-height: 100%;
      aspect-ratio: 16 / 9;
    }
  `,
})
export class VideoPictureComponent {
  readonly post = input.required<Pick<PostModel, 'id' | 'title'>>();
  /**
   * Only a `thumbnail` of null or undefined is replaced by the default logo; an empty string is
   * passed on to the picture as it is.
   */
  readonly video = input.required<PostVideo>();

  protected readonly screens = inject(Screens);
}
