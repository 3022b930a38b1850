import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';
import { DonateButtonComponent } from '../post-card/donate-button.component';
import { PostCardComponent } from '../post-card/post-card.component';

/** The way to a video. A post that has lost its video draws nothing. */
@Component({
  selector: 'app-video-timeline-card',
  imports: [DonateButtonComponent, IonIcon, PictureComponent, PostCardComponent],
  template: `
    @if (post().video; as video) {
      <app-post-card type="Video" [post]="post()">
        <h2>{{ post().title }}</h2>
        @if (video.isDonationCollectionEnabled === true && video.isPaidContent === false) {
          <div class="buttons">
            <app-donate-button contentType="Video" [post]="post()" [contentID]="video.customIdentifier" />
          </div>
        }
        <button type="button" class="picture playable" (click)="screens.video(post().id, video.url)">
          <app-picture
            fallback="./assets/img/common/no-thumbnail-available.jpg"
            [src]="video.thumbnail ?? './assets/img/common/default-logo.jpg'"
            [alt]="'Play ' + post().title"
          />
          <ion-icon aria-hidden="true" class="play-mark" name="play-arrow-fill" />
          <span class="badge"><ion-icon aria-hidden="true" name="play-arrow-fill" />{{ video.duration }}</span>
        </button>
      </app-post-card>
    }
  `,
  styles: `
    app-picture {
      aspect-ratio: 16 / 9;
    }
  `,
})
export class VideoTimelineCardComponent {
  readonly post = input.required<PostModel>();

  protected readonly screens = inject(Screens);
}
