/*
 * Draws one session as a single button with a picture, an optional badge and a title cut off at
 * the width of the tile. Picture and badge are derived from the session input, so they follow when
 * the parent passes another session. The tile opens nothing itself: a click emits watched, and the
 * parent decides what happens.
 */
import { Component, computed, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { PictureComponent } from '../../common-components/picture.component';
import { sessionBadge, sessionPicture } from '../../helpers/session-look';
import { LiveSessionModel } from '../../models/live-session.model';

/** A live or recorded session in a row of others. */
@Component({
  selector: 'app-live-tile',
  imports: [IonIcon, PictureComponent],
  template: `
    <button type="button" (click)="watched.emit()">
      <app-picture [src]="picture()" [fallback]="[session().community_logo, defaultLogo]" />
      <ion-icon aria-hidden="true" class="play-mark" name="play-arrow-fill" />
      @if (badge(); as badge) {
        <span class="badge" [class.live]="session().mode === 'Live'" [class.now]="badge === 'Live Now'">{{
          badge
        }}</span>
      }
      <span class="title">{{ session().title }}</span>
    </button>
  `,
  styles: `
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
      bottom: calc(100% - 170px);
    }

    .badge {
      position: absolute;
      top: var(--space-2);
      left: var(--space-2);
      padding: 2px var(--space-2);
      color: var(--color-on-dark);
      font-size: var(--text-small);
      font-weight: 600;
      background: var(--color-text);
      border-radius: var(--radius-round);
    }

    .live {
      background: var(--color-accent);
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
      display: block;
      margin-top: var(--space-2);
      overflow: hidden;
      font-size: var(--text-note);
      font-weight: 600;
      line-height: 1.4;
      white-space: nowrap;
      text-overflow: ellipsis;
    }
  `,
})
export class LiveTileComponent {
  readonly session = input.required<LiveSessionModel>();
  /**
   * Carries no value, since the parent already knows which session it gave to this tile.
   */
  readonly watched = output();

  /**
   * Second in the picture's fallback list, after the logo of the session's community.
   */
  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly picture = computed(() => sessionPicture(this.session()));
  /**
   * An empty result draws no badge. The template sets the accent colour by the session's mode, but
   * the dot by the exact text 'Live Now', so a change of that wording in sessionBadge would also
   * remove the dot.
   */
  protected readonly badge = computed(() => sessionBadge(this.session()));
}
