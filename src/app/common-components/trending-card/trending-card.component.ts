/*
 * Turns a post into a small button with a picture, a title and an icon. One computed signal
 * chooses icon, picture and action together by `postType`, so they can't disagree, and a click
 * runs the action it holds.
 */
import { Component, computed, inject, input } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';

interface Tile {
  readonly icon: string;
  /**
   * May be missing: the tile is drawn all the same, and the picture component has a fallback
   * image.
   */
  readonly picture: string | null | undefined;
  readonly open: () => void;
}

/** A small tile that opens what many members look at. Kinds that it doesn't know draw nothing. */
@Component({
  selector: 'app-trending-card',
  imports: [IconDirective, PictureComponent],
  template: `
    @if (tile(); as tile) {
      <button type="button" class="to-edge" (click)="tile.open()">
        <app-picture fallback="./assets/img/common/no-event-available.jpg" [src]="tile.picture" />
        <span class="title">{{ post().title }}</span>
      </button>
      <ion-icon [name]="tile.icon" />
    }
  `,
  styleUrl: './trending-card.component.scss',
})
export class TrendingCardComponent {
  readonly post = input.required<PostModel>();

  private readonly screens = inject(Screens);

  protected readonly tile = computed((): Tile | undefined => {
    const post = this.post();
    const { id, image, images, jobs, video, event } = post;
    switch (post.postType) {
      case 'Image':
        // A single `image` wins over `images`. Without it, the first of `images` is the face of
        // the tile, and even an empty list still opens the gallery.
        return image
          ? { icon: 'image', picture: image.url, open: () => this.screens.image(id) }
          : {
              icon: 'image',
              picture: images?.[0]?.url,
              open: () => this.screens.gallery(post, { _postId: id, page: 'home' }),
            };
      case 'Jobs':
        return { icon: 'work', picture: jobs?.image, open: () => this.screens.job(id) };
      case 'Video':
        return { icon: 'videocam', picture: video?.thumbnail, open: () => this.screens.video(id, video?.url) };
      case 'Event':
        return { icon: 'calendar-month', picture: event?.image, open: () => this.screens.event(post) };
      // Undefined keeps the template from drawing both the button and the icon.
      default:
        return undefined;
    }
  });
}
