import { booleanAttribute, Component, computed, input, model } from '@angular/core';
import { IonIcon } from '@ionic/angular';

const STARS = [1, 2, 3, 4, 5];

/** A rating from 0 to 5: `<app-stars [rating]="4.5" />`, or `<app-stars choosable [(rating)]="rating" />` to give one. */
@Component({
  selector: 'app-stars',
  imports: [IonIcon],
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
          <ion-icon [name]="star <= rating() ? 'star-fill' : 'star'" />
        </button>
      } @else {
        <ion-icon aria-hidden="true" [name]="star <= rounded() ? 'star-fill' : 'star'" />
      }
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      color: var(--color-star);
    }
  `,
  host: {
    '[attr.role]': "choosable() ? 'radiogroup' : 'img'",
    '[attr.aria-label]': "choosable() ? 'Rating' : rating() + ' of 5 stars'",
  },
})
export class StarsComponent {
  readonly rating = model.required<number>();
  readonly choosable = input(false, { transform: booleanAttribute });

  protected readonly stars = STARS;
  protected readonly rounded = computed(() => Math.round(this.rating()));
}
