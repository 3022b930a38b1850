import { Component, computed, input, output } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { PostModel } from '../../models/post.model';
import { PictureComponent } from '../picture.component';

/** One large picture and three small ones below it. */
const TILES = 4;

/** The first pictures of a post's gallery, which lead to all of them. */
@Component({
  selector: 'app-gallery',
  imports: [IconDirective, PictureComponent],
  template: `
    @if (tiles().length) {
      <button type="button" class="to-edge" [attr.aria-label]="'Gallery: ' + post().title" (click)="opened.emit()">
        @for (picture of tiles(); track $index) {
          @if (picture) {
            <span class="tile">
              <app-picture [src]="picture.url" />
              @if ($last && others() > 0) {
                <span class="others">+{{ others() }}</span>
              }
            </span>
          } @else if (filler(); as icon) {
            <span class="tile empty"><ion-icon [name]="icon" /></span>
          } @else {
            <span class="tile empty">views</span>
          }
        }
      </button>
    }
  `,
  styles: `
    button {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: 2px;
      width: 100%;
      padding: 0;
    }

    .tile {
      position: relative;
      height: clamp(96px, 28vw, 150px);

      &:first-child {
        grid-column: 1 / -1;
        height: clamp(220px, 62vw, 340px);
      }

      app-picture {
        height: 100%;
      }
    }

    .others,
    .empty {
      display: grid;
      place-items: center;
    }

    .others {
      position: absolute;
      inset: 0;
      color: var(--color-on-dark);
      font-size: var(--text-title);
      font-weight: 600;
      background: var(--color-backdrop);
    }

    .empty {
      color: var(--color-text-quiet);
      background: var(--color-surface-quiet);
    }

    ion-icon {
      font-size: 28px;
    }
  `,
})
export class GalleryComponent {
  readonly post = input.required<PostModel>();
  /** The icon on tiles without a picture. Unless given, they show the word "views". */
  readonly filler = input<string>();
  readonly opened = output();

  /** The small tiles fill their row, with or without a picture. */
  protected readonly tiles = computed(() => {
    const pictures = this.post().images ?? [];
    return pictures.length > 1 ? Array.from({ length: TILES }, (_, at) => pictures[at]) : pictures;
  });
  protected readonly others = computed(() => (this.post().images?.length ?? 0) - TILES);
}
