import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, computed, input, model } from '@angular/core';

import { IconDirective } from '../helpers/icon.directive';

const STARS = [1, 2, 3, 4, 5];

/**
 * A rating from 0 to 5, in whole stars: `<app-stars [rating]="4.5" />` fills four, with `halves` four and a half.
 * `<app-stars choosable [(rating)]="rating" />` lets the member give one.
 */
@Component({
  selector: 'app-stars',
  imports: [IconDirective, NgTemplateOutlet],
  template: `
    @for (star of stars; track star) {
      @if (choosable()) {
        <button
          type="button"
          class="icon-button"
          role="radio"
          [attr.aria-checked]="star === rating()"
          [attr.aria-label]="star === 1 ? '1 star' : star + ' stars'"
          (click)="rating.set(star)"
        >
          <ng-container [ngTemplateOutlet]="star <= rating() ? full : empty" />
        </button>
      } @else {
        <ng-container [ngTemplateOutlet]="star <= shown() ? full : star - 0.5 <= shown() ? half : empty" />
      }
    }
    <!-- One icon for each look: if the name of an icon changes while it starts, it may keep its first look. -->
    <ng-template #full><ion-icon name="star-fill" /></ng-template>
    <ng-template #half><ion-icon name="star-half" /></ng-template>
    <ng-template #empty><ion-icon name="star" /></ng-template>
  `,
  styles: `
    :host {
      display: inline-flex;
      color: var(--color-star);
    }
  `,
  host: {
    '[attr.role]': "choosable() ? 'radiogroup' : 'img'",
    '[attr.aria-label]': "choosable() ? label() : shown() + ' of 5 stars'",
  },
})
export class StarsComponent {
  readonly rating = model.required<number>();
  readonly choosable = input(false, { transform: booleanAttribute });
  readonly halves = input(false, { transform: booleanAttribute });
  /** What a screen reader calls the choice. */
  readonly label = input('Rating');

  protected readonly stars = STARS;
  /** The rating, rounded down to whole or half stars. */
  protected readonly shown = computed(() => {
    const steps = this.halves() ? 2 : 1;
    return Math.floor(this.rating() * steps) / steps;
  });
}
