/*
 * Hands a post, a pin flag and the `Screens` service to a separate template, which can draw on the
 * post card, the gallery and the single picture. The class itself derives nothing and changes no
 * state.
 */
import { Component, inject, input } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PostCardComponent } from '../post-card/post-card.component';
import { GalleryComponent } from './gallery.component';
import { PostPictureComponent } from './post-picture.component';

/** A picture, a gallery or both. */
@Component({
  selector: 'app-image-timeline-card',
  imports: [GalleryComponent, PostCardComponent, PostPictureComponent],
  templateUrl: './image-timeline-card.component.html',
})
export class ImageTimelineCardComponent {
  readonly post = input.required<PostModel>();
  readonly isPin = input(false);

  protected readonly screens = inject(Screens);
}
