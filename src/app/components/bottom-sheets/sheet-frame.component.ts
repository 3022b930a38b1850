/*
 * Lays out a sheet: a heading row, a middle part that scrolls, and a foot that stays below it.
 * Going back is left to the parent, which hears of it through `back`, whereas the close button
 * closes the sheet itself and hands over `result`. The scrolling part returns to its top when
 * `canGoBack` changes.
 */
import { afterRenderEffect, booleanAttribute, Component, ElementRef, input, output, viewChild } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { injectOverlay } from '../../services/overlays';

/** A sheet's heading, what scrolls below it, and what is marked as `foot`, which stays in sight. */
@Component({
  selector: 'app-sheet-frame',
  imports: [IconDirective],
  template: `
    @if (heading()) {
      <header>
        @if (canGoBack()) {
          <button type="button" class="icon-button" aria-label="Back" (click)="back.emit()">
            <ion-icon name="arrow-back" />
          </button>
        } @else if (icon()) {
          <ion-icon [name]="icon()" />
        }
        <h2>{{ heading() }}</h2>
        @if (closable()) {
          <button type="button" class="icon-button" aria-label="Close" (click)="sheet.close(result())">
            <ion-icon name="close" />
          </button>
        }
      </header>
    }
    <!-- Ionic knows by this class that a finger scrolls here, and drags the sheet only at the top. -->
    <div #scrolling class="ion-content-scroll-host"><ng-content /></div>
    <ng-content select="[foot]" />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      max-height: calc(0.92 * var(--screen));
    }

    // A list that is still to come must not make the sheet jump.
    :host(.tall) {
      height: calc(0.88 * var(--screen));
    }

    header {
      display: flex;
      flex: none;
      gap: var(--space-2);
      align-items: center;
      padding: var(--space-5) var(--space-4) var(--space-3);
    }

    h2 {
      flex: 1;
      min-width: 0;
      font-size: var(--text-title);
      font-weight: 700;
      overflow-wrap: anywhere;
    }

    header > ion-icon {
      flex: none;
      color: var(--color-accent);
      font-size: 24px;
    }

    button {
      // The icon, not its target, stands in line with the text.
      margin: calc(-1 * var(--space-3));
    }

    div {
      flex: 1 1 auto;
      min-height: 0;
      overflow-y: auto;
      overscroll-behavior: contain;
      padding: 0 var(--space-4) var(--space-4);
      // Placeholders need no room at their sides: the sheet has it already.
      --inset: 0px;
    }
  `,
  host: { '[class.tall]': 'tall()' },
})
export class SheetFrameComponent {
  /**
   * The whole row depends on it: with an empty heading, neither the back button nor the close
   * button shows, whatever the other inputs say.
   */
  readonly heading = input('');
  /**
   * Gives way to the back button, so it shows only while `canGoBack` is false.
   */
  readonly icon = input('');
  readonly canGoBack = input(false);
  /** Shows a close button, for sheets that a tap beside them does not close. */
  readonly closable = input(false, { transform: booleanAttribute });
  /** What the close button closes the sheet with. */
  readonly result = input<unknown>();
  /**
   * Fixes the height at 0.88 of `--screen` instead of letting the content decide, up to 0.92. With
   * a screen of 800px, a tall sheet has 704px from the start, while another grows to at most
   * 736px. The transform lets a parent write `tall` alone, without a value.
   */
  readonly tall = input(false, { transform: booleanAttribute });
  /**
   * Tells only of the tap. The parent changes the step and, with it, `canGoBack`.
   */
  readonly back = output();

  /**
   * Typed as unknown because `result` may be anything: the frame passes it on without looking at
   * it.
   */
  protected readonly sheet = injectOverlay<unknown>();
  private readonly scrolling = viewChild.required<ElementRef<HTMLElement>>('scrolling');

  constructor() {
    // Runs after rendering, since the required `scrolling` cannot be read before the view exists,
    // and the new step should be in place when the position is reset.
    afterRenderEffect(() => {
      // `canGoBack` changes with the step of the sheet, and each step begins at its top.
      this.canGoBack();
      this.scrolling().nativeElement.scrollTop = 0;
    });
  }
}
