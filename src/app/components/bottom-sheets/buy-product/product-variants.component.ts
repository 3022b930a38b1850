/*
 * Draws a button for each option of a product and, below, one for each size of the option that is
 * chosen. It keeps no selection of its own: a click goes to the `ProductChoice`, and the pressed
 * state is read back from its signals. A section without entries is left out together with its
 * heading, so the sizes come and go with the chosen option.
 */
import { Component, input } from '@angular/core';

import { PictureComponent } from '../../../common-components/picture.component';
import { ProductChoice } from './product-choice';

/** The colours and sizes of a product. Those that are sold out can be chosen, too: the member then reads so. */
@Component({
  selector: 'app-product-variants',
  imports: [PictureComponent],
  template: `
    @if (choice().options().length) {
      <h3 id="options">Options</h3>
      <div role="group" aria-labelledby="options">
        @for (option of choice().options(); track option.variant.id) {
          <button
            type="button"
            class="pictured"
            [attr.aria-pressed]="option === choice().option()"
            (click)="choice().selectColorOption(option)"
          >
            <app-picture [src]="option.variant.image" [alt]="option.variant.color ?? ''" />
            {{ option.variant.code }}
          </button>
        }
      </div>
    }
    @if (choice().option()?.sizes?.length) {
      <h3 id="sizes">Sizes</h3>
      <div role="group" aria-labelledby="sizes">
        @for (size of choice().option()?.sizes; track size.id) {
          <button type="button" [attr.aria-pressed]="size === choice().size()" (click)="choice().selectSize(size)">
            {{ size.size }}
          </button>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    h3 {
      margin: var(--space-5) 0 var(--space-2);
      font-size: var(--text-lead);
      font-weight: 700;
    }

    div {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }

    button {
      min-width: var(--target);
      padding: 0 var(--space-3);
      font-weight: 600;
      background: var(--color-surface);
      border: 1px solid var(--color-line-strong);
      border-radius: var(--radius-small);
    }

    [aria-pressed='true'] {
      color: var(--color-accent);
      border-color: var(--color-accent);
      box-shadow: inset 0 0 0 1px var(--color-accent);
    }

    .pictured {
      width: 100px;
      padding: var(--space-1);
      overflow-wrap: anywhere;
      font-size: var(--text-small);
      font-weight: 500;
      line-height: 1.3;
    }

    app-picture {
      height: 90px;
      margin-bottom: var(--space-1);
      border-radius: 6px;
    }
  `,
})
export class ProductVariantsComponent {
  /**
   * Pressed buttons are found by identity, not by id: `option()` and `size()` have to give the
   * very objects that stand in `options()` and in its `sizes`. With a copy, no button would look
   * pressed. The ids only serve to track the buttons, so they have to differ within each list.
   */
  readonly choice = input.required<ProductChoice>();
}
