import { Component, computed, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { ImageModel } from '../../models/post.model';
import { PictureComponent } from '../picture.component';

/** One large picture and three small ones below it. */
const TILES = 4;

/** The first pictures of a gallery, which opens at a tap. */
@Component({
  selector: 'app-gallery-tiles',
  imports: [IonIcon, PictureComponent],
  template: `
    @if (pictures().length) {
      <button type="button" [attr.aria-label]="'Gallery: ' + title()" (click)="opened.emit()">
        @for (picture of tiles(); track $index) {
          @if (picture) {
            <span class="tile">
              <app-picture [src]="picture.url" />
              @if ($last && others() > 0) {
                <span class="others">+{{ others() }}</span>
              }
            </span>
          } @else if (hasEyes()) {
            <span class="tile empty"><ion-icon name="visibility" /></span>
          } @else {
            <span class="tile empty">views</span>
          }
        }
      </button>
    }
  `,
  styleUrl: './gallery-tiles.component.scss',
})
export class GalleryTilesComponent {
  readonly pictures = input.required<readonly ImageModel[]>();
  readonly title = input.required<string>();
  /** Tiles without a picture show an eye, else a word. */
  readonly hasEyes = input(false);
  readonly opened = output();

  /** The small tiles fill their row, with or without a picture. */
  protected readonly tiles = computed(() => {
    const pictures = this.pictures();
    return pictures.length > 1 ? Array.from({ length: TILES }, (_, at) => pictures[at]) : pictures;
  });
  protected readonly others = computed(() => this.pictures().length - TILES);
}
