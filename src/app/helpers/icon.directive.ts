import { Directive, input } from '@angular/core';

/**
 * `<ion-icon name="shopping-cart" />` draws an icon of `theme/icons.ts`. Screen readers pass over it, since most stand beside
 * a text, unless it has an `aria-label`.
 */
@Directive({
  // eslint-disable-next-line @angular-eslint/directive-selector -- the element is Ionic's
  selector: 'ion-icon',
  host: {
    '[attr.name]': 'name()',
    '[attr.aria-label]': 'label()',
    '[attr.aria-hidden]': "label() ? null : 'true'",
  },
})
export class IconDirective {
  readonly name = input.required<string>();
  // eslint-disable-next-line @angular-eslint/no-input-rename -- as on every other element
  readonly label = input<string>(undefined, { alias: 'aria-label' });
}
