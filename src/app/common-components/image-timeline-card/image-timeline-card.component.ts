import { Component, computed, inject, input } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';
import { DonateButtonComponent } from '../post-card/donate-button.component';
import { PostCardComponent } from '../post-card/post-card.component';

/** One large picture and three small ones below it. */
const TILES = 4;

/** A picture, a gallery or both. */
@Component({
  selector: 'app-image-timeline-card',
  imports: [DonateButtonComponent, PictureComponent, PostCardComponent],
  templateUrl: './image-timeline-card.component.html',
  styleUrl: './image-timeline-card.component.scss',
})
export class ImageTimelineCardComponent {
  readonly post = input.required<PostModel>();
  readonly isPin = input(false);

  protected readonly screens = inject(Screens);

  /** The small tiles fill their row, with or without a picture. */
  protected readonly tiles = computed(() => {
    const pictures = this.post().images ?? [];
    return pictures.length > 1 ? Array.from({ length: TILES }, (_, at) => pictures[at]) : pictures;
  });
  protected readonly others = computed(() => (this.post().images?.length ?? 0) - TILES);
}
