/*
 * Draws the image of a post as a button that reports a tap through `opened`, and lays a strip over
 * it. Each half of the strip needs two things at once: the parent asks for it in `strip`, and the
 * post has something to show. If neither half qualifies, the strip is left out; without an image,
 * nothing is drawn at all.
 */
import { Component, computed, input, output } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { PictureComponent } from '../picture.component';
import { DonateButtonComponent } from '../post-card/donate-button.component';

/** What can lie over the foot of a picture: its message, and the way to donate to it. */
export type Strip = 'message' | 'donation' | 'message and donation';

/** The picture of a post that has a single one, or one in front of its gallery. */
@Component({
  selector: 'app-post-picture',
  imports: [DonateButtonComponent, PictureComponent],
  template: `
    @if (post().image; as image) {
      <div class="layers">
        <button type="button" class="picture" (click)="opened.emit()">
          <app-picture [src]="image.url" [alt]="post().title || 'Picture'" />
        </button>
        @if (message() || asks()) {
          <div class="strip">
            @if (message(); as message) {
              <p>{{ message }}</p>
            }
            @if (asks()) {
              <app-donate-button contentType="Image" [post]="post()" [contentID]="image.imageIdentifier" />
            }
          </div>
        }
      </div>
    }
  `,
  styles: `
    app-picture {
      height: clamp(250px, 80vw, 400px);
    }

    // A tap on the message is one on the picture.
    .strip {
      color: var(--color-on-dark);
      pointer-events: none;
    }

    p {
      padding: var(--space-3) var(--space-4);
      font-weight: 600;
      overflow-wrap: anywhere;
    }

    :host-context(html:not(.settling)) app-donate-button {
      pointer-events: auto;
    }
  `,
})
export class PostPictureComponent {
  readonly post = input.required<PostModel>();
  readonly strip = input<Strip>();
  readonly opened = output();

  /**
   * `includes` looks for a word inside the string, so 'message and donation' switches on both this
   * and `asks`, while 'message' switches on this one alone. A new value of `Strip` must therefore
   * contain these words only where it means them.
   */
  protected readonly message = computed(() => this.strip()?.includes('message') && this.post().image?.overlayMessage);
  protected readonly asks = computed(() => this.strip()?.includes('donation') && this.post().isDonationRequire);
}
