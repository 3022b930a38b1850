/*
 * Lets the member page through pictures by swiping or with two buttons. The scroll position of the
 * row decides which picture counts as shown: the buttons only scroll, and the scroll events then
 * update `shown`, from which the current dot and the disabled state of the buttons follow. With
 * fewer than two pictures there are neither buttons nor dots.
 */
import { Component, ElementRef, input, linkedSignal, viewChild } from '@angular/core';

import { PictureComponent } from '../../../common-components/picture.component';
import { IconDirective } from '../../../helpers/icon.directive';

/** Pictures side by side, of which one shows. At the ends there is nowhere to go, but the focus stays on the button. */
@Component({
  selector: 'app-product-pictures',
  imports: [IconDirective, PictureComponent],
  template: `
    <div #slides class="slides" (scroll)="shown.set(round(slides.scrollLeft / slides.clientWidth))">
      @for (url of urls(); track url) {
        <app-picture [src]="url" />
      }
    </div>
    @if (urls().length > 1) {
      <button
        type="button"
        class="icon-button"
        aria-label="Previous picture"
        [attr.aria-disabled]="!shown()"
        (click)="show(shown() - 1)"
      >
        <ion-icon name="chevron-left" />
      </button>
      <button
        type="button"
        class="icon-button next"
        aria-label="Next picture"
        [attr.aria-disabled]="shown() === urls().length - 1"
        (click)="show(shown() + 1)"
      >
        <ion-icon name="chevron-right" />
      </button>
      <span class="dots" aria-hidden="true">
        @for (url of urls(); track url) {
          <span [class.current]="$index === shown()"></span>
        }
      </span>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }

    .slides {
      display: flex;
      overflow-x: auto;
      overscroll-behavior-x: contain;
      scroll-snap-type: x mandatory;
      scrollbar-width: none;
      border-radius: var(--radius);
    }

    app-picture {
      --fit: contain;
      flex: none;
      width: 100%;
      height: 220px;
      background: var(--color-surface-quiet);
      scroll-snap-align: start;
    }

    button {
      position: absolute;
      top: calc(50% - var(--target) / 2);
      left: 0;

      ion-icon {
        background: var(--color-surface);
        border-radius: var(--radius-round);
      }
    }

    .next {
      right: 0;
      left: auto;
    }

    .dots {
      position: absolute;
      right: 0;
      bottom: var(--space-2);
      left: 0;
      display: flex;
      gap: var(--space-1);
      justify-content: center;

      span {
        width: 6px;
        height: 6px;
        background: var(--color-line-strong);
        border-radius: var(--radius-round);
      }

      .current {
        background: var(--color-accent);
      }
    }
  `,
})
export class ProductPicturesComponent {
  readonly urls = input.required<readonly string[]>();

  private readonly slides = viewChild.required<ElementRef<HTMLElement>>('slides');
  /**
   * A template can't reach global objects, so the scroll handler calls it through this field. With
   * slides 320 pixels wide, a position of 500 gives 1.56, so `shown` becomes 2, the third picture.
   */
  protected readonly round = Math.round;
  /**
   * Goes back to the first picture when another list of urls comes in, as the old index could lie
   * past its end. Between such changes the scroll handler writes it.
   */
  protected readonly shown = linkedSignal({ source: this.urls, computation: () => 0 });

  /**
   * At the ends the buttons can still be clicked, so `place` may be -1 or the number of pictures.
   * The browser keeps the scroll position within its range, so nothing moves then.
   */
  protected show(place: number): void {
    const { nativeElement: slides } = this.slides();
    // Every picture is as wide as the row: place 2 starts at 640 where the row is 320 wide. The
    // scroll handler divides by the same width.
    slides.scrollTo({ left: place * slides.clientWidth, behavior: 'smooth' });
  }
}
