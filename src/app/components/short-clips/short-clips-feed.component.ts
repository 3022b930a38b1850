/*
 * Draws a narrow column of icons and numbers on top of a clip. It is placed against the nearest
 * positioned ancestor, and its upper edge, not its centre, lies at half the height.
 */
import { Component, input } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { DemoClip } from '../../services/data.service';

/** The numbers of likes and comments of a clip, over its right edge. */
@Component({
  selector: 'app-short-clips-feed',
  imports: [IconDirective],
  template: `
    <ion-icon aria-label="Likes" name="favorite-fill" />
    {{ video().likes }}
    <ion-icon aria-label="Comments" name="comment" />
    {{ video().comments }}
    <ion-icon name="share" />
    Share
  `,
  styles: `
    :host {
      position: absolute;
      top: 50%;
      right: var(--space-3);
      display: grid;
      justify-items: center;
      font-size: var(--text-note);
      font-weight: 600;
      text-shadow: var(--shadow-on-picture);
    }

    ion-icon {
      margin-top: var(--space-3);
      font-size: 32px;
      filter: drop-shadow(0 0 2px var(--color-stage));
    }
  `,
})
export class ShortClipsFeedComponent {
  /**
   * Both numbers are read without a fallback, so a clip must be bound from the first rendering on.
   */
  readonly video = input.required<DemoClip>();
}
