/*
 * Lays out the top line of a card: one button with picture, name and time, and beside it a menu.
 * It decides nothing itself: a tap on the author goes out as `authorTap`, and what a menu entry
 * does comes in with the `options`.
 */
import { Component, input, output } from '@angular/core';

import { PictureComponent } from '../picture.component';
import { Option, OptionsMenuComponent } from './options-menu.component';

/** Who has published what the card shows, and when; and what else the member can do with it. */
@Component({
  selector: 'app-card-header',
  imports: [OptionsMenuComponent, PictureComponent],
  template: `
    <button type="button" [disabled]="!isLink()" (click)="authorTap.emit()">
      <app-picture fallback="./assets/img/common/default-logo.jpg" [src]="logo()" />
      <span>
        <strong>{{ name() }}</strong>
        <ng-content />
        <small>{{ time() }}</small>
      </span>
    </button>
    @if (options().length) {
      <app-options-menu [options]="options()" />
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      padding: var(--space-2) var(--space-1) var(--space-2) var(--space-4);
    }

    button {
      display: flex;
      flex: 1;
      gap: var(--space-3);
      align-items: center;
      min-width: 0;
      padding: 0;
      text-align: start;
      text-transform: inherit;

      &:disabled {
        opacity: 1;
      }
    }

    app-picture {
      flex: none;
      width: 40px;
      height: 40px;
      background: var(--color-surface-quiet);
      border-radius: var(--radius-round);
    }

    span {
      min-width: 0;
      overflow-wrap: anywhere;
    }

    strong {
      font-weight: 600;
    }

    small {
      display: block;
      color: var(--color-text-quiet);
      font-size: var(--text-note);
      // Some screens capitalise names, but not the time.
      text-transform: none;
    }
  `,
})
export class CardHeaderComponent {
  /**
   * Null or undefined is allowed: `app-picture` then shows the default logo, as it does when the
   * address fails to load.
   */
  readonly logo = input.required<string | null | undefined>();
  readonly name = input.required<string>();
  /**
   * Shown as it comes, so whoever sets it has to format it first.
   */
  readonly time = input.required<string>();
  /**
   * When this is empty, the three dots are left out, too, so no menu opens with nothing in it.
   */
  readonly options = input<readonly Option[]>([]);
  /** The author's name leads somewhere. */
  readonly isLink = input(true);
  /**
   * Comes only while `isLink` is true, because a disabled button fires no click.
   */
  readonly authorTap = output();
}
