import { booleanAttribute, Directive, input } from '@angular/core';

/**
 * Marks a field that the member has to correct, for the eye and for screen readers. Where a text tells why, the field's
 * `aria-describedby` names it.
 */
@Directive({
  selector: 'ion-input[appWrong]',
  host: {
    '[class.wrong]': 'appWrong()',
    // Ionic marks a field as wrong by these classes. Version 9.0.5 sets them again at each key, from the `ng-` classes of
    // Angular's forms.
    '[class.ion-invalid]': 'appWrong()',
    '[class.ion-touched]': 'appWrong()',
    '[class.ng-invalid]': 'appWrong()',
    '[class.ng-touched]': 'appWrong()',
  },
})
export class WrongDirective {
  readonly appWrong = input.required({ transform: booleanAttribute });
}
