import { Component, inject, input } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';
import { DonateButtonComponent } from '../post-card/donate-button.component';
import { PostCardComponent } from '../post-card/post-card.component';
import { GalleryComponent } from './gallery.component';

/** A picture, a gallery or both. */
@Component({
  selector: 'app-image-timeline-card',
  imports: [DonateButtonComponent, GalleryComponent, PictureComponent, PostCardComponent],
  templateUrl: './image-timeline-card.component.html',
  styles: `
    .picture app-picture {
      height: clamp(250px, 80vw, 400px);
    }
  `,
})
export class ImageTimelineCardComponent {
  readonly post = input.required<PostModel>();
  readonly isPin = input(false);

  protected readonly screens = inject(Screens);
}
