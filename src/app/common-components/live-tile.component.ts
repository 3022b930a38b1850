/*
 * Draws one tile as a single button: a picture with a play mark, an optional tag in the corner,
 * and a title below. It keeps no state and leaves it to the parent to act on `opened`. The look of
 * the tag follows from its wording alone, so whoever passes the text also picks the colour and the
 * dot.
 */
import { Component, input, output } from '@angular/core';

import { environment } from '../../environments/environment';
import { IconDirective } from '../helpers/icon.directive';
import { PictureComponent } from './picture.component';

/** One of a row of live sessions: on air, recorded, or still to come. */
@Component({
  selector: 'app-live-tile',
  imports: [IconDirective, PictureComponent],
  template: `
    <button type="button" (click)="opened.emit()">
      <app-picture [src]="picture()" [fallback]="[logo() ?? '', defaultLogo]" />
      <ion-icon class="play-mark" [name]="icon()" />
      @if (tag(); as tag) {
        <span class="corner-tag" [class.live]="tag.startsWith('Live')" [class.now]="onAir.includes(tag)">{{
          tag
        }}</span>
      }
      <span class="title clamped">{{ text() }}</span>
    </button>
  `,
  styles: `
    :host {
      --lines: 1;
    }

    button {
      position: relative;
      display: block;
      width: 170px;
      padding: 0;
      text-align: start;
    }

    app-picture {
      height: 170px;
      background: var(--color-surface-quiet);
      border-radius: var(--radius);
    }

    ion-icon {
      --below-picture: calc(100% - 170px);
    }

    .corner-tag:not(.live) {
      background: var(--color-text);
    }

    .now::before {
      display: inline-block;
      width: 6px;
      height: 6px;
      margin-inline-end: var(--space-1);
      background: currentcolor;
      border-radius: var(--radius-round);
      content: '';
    }

    .title {
      min-height: calc(var(--lines) * 1.4em);
      margin-top: var(--space-2);
      font-size: var(--text-note);
      font-weight: 600;
      line-height: 1.4;
    }
  `,
})
export class LiveTileComponent {
  /**
   * Must be bound, but may be null: the picture is given `logo` and then `defaultLogo` to fall
   * back on.
   */
  readonly picture = input.required<string | null | undefined>();
  /** Stands in for a missing picture. */
  readonly logo = input.required<string | null | undefined>();
  /**
   * Without a tag, no corner label is drawn.
   */
  readonly tag = input<string>();
  readonly text = input.required<string>();
  readonly icon = input('play-arrow-fill');
  readonly opened = output();

  protected readonly defaultLogo = environment.defaultLogo;
  /**
   * Tags that get the pulse-free dot in front. They are compared whole and by case: 'Live Now'
   * gets the dot and the `live` class, 'Live at 5' only the class, and 'Recorded' neither.
   */
  protected readonly onAir = ['Live', 'Live Now'];
}
