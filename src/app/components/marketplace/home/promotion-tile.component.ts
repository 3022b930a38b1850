/*
 * Shows a muted video that does not play, with its title, as one button that passes appUrl to
 * Links. The fragment #t=1 has the browser seek to the first second, so the frame found there is
 * the still picture. An advert without appUrl disables the button, which the styles keep at full
 * opacity.
 */
import { Component, inject, input } from '@angular/core';

import { AdvertVideo } from '../../../models/advert.model';
import { Links } from '../../../services/links';

/** A film that advertises something of the app, and leads there. Its first picture stands for it. */
@Component({
  selector: 'app-promotion-tile',
  template: `
    <button type="button" [disabled]="!ad().appUrl" (click)="links.openBanner(ad().appUrl)">
      <video muted playsinline disablepictureinpicture preload="metadata" [src]="ad().url + '#t=1'"></video>
      <span>{{ ad().title }}</span>
    </button>
  `,
  styles: `
    button {
      display: block;
      width: 240px;
      padding: 0;
      text-align: start;

      &:disabled {
        opacity: 1;
      }
    }

    video {
      display: block;
      width: 100%;
      aspect-ratio: 16 / 9;
      object-fit: cover;
      background: var(--color-line);
      border-radius: var(--radius);
    }

    span {
      display: block;
      margin-top: var(--space-2);
      font-size: var(--text-note);
      font-weight: 600;
    }
  `,
})
export class PromotionTileComponent {
  readonly ad = input.required<AdvertVideo>();

  /**
   * Protected rather than private, because the template calls openBanner on it directly.
   */
  protected readonly links = inject(Links);
}
