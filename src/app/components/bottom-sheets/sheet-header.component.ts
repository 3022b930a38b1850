/*
 * Draws the heading row of a sheet, with a back button or an icon before the text and a close
 * button after it. It does not reach for the sheet itself: both taps go out as events, and the
 * parent decides what follows.
 */
import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular';

/** The heading of a sheet that a tap beside it does not close. In an `app-sheet-frame` it is marked as `head`. */
@Component({
  selector: 'app-sheet-header',
  imports: [IonIcon],
  template: `
    @if (canGoBack()) {
      <button type="button" class="icon-button" aria-label="Back" (click)="back.emit()">
        <ion-icon name="arrow-back" />
      </button>
    } @else if (icon()) {
      <ion-icon class="sign" [name]="icon()" />
    }
    <h2>{{ heading() }}</h2>
    <button type="button" class="icon-button" aria-label="Close" (click)="closed.emit()">
      <ion-icon name="close" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      flex: none;
      align-items: center;
      padding: var(--space-3) var(--space-1) var(--space-2);
    }

    .sign {
      flex: none;
      width: var(--target);
      color: var(--color-accent);
      font-size: 24px;
    }

    h2 {
      flex: 1;
      min-width: 0;
      margin: 0;
      font-size: var(--text-title);
      font-weight: 700;
      overflow-wrap: anywhere;
    }

    h2:first-child {
      padding-inline-start: var(--space-3);
    }
  `,
})
export class SheetHeaderComponent {
  readonly heading = input.required<string>();
  /**
   * Shows only while `canGoBack` is false. With neither of them, the heading is the first child
   * and gets its own space at the start.
   */
  readonly icon = input('');
  readonly canGoBack = input(false);
  readonly back = output();
  /**
   * Nothing closes until the parent acts on this, unlike in `app-sheet-frame`.
   */
  readonly closed = output();
}
