import { booleanAttribute, Directive, input } from '@angular/core';

/** Marks a field that the member has to correct, for the eye and for screen readers. Where a
 * text tells why, the field's `aria-describedby` names it. */
@Directive({
  selector: 'ion-input[appWrong]',
  // The kit looks for its own classes.
  host: { '[class.wrong]': 'appWrong()', '[class.ion-invalid]': 'appWrong()', '[class.ion-touched]': 'appWrong()' },
})
export class WrongDirective {
  readonly appWrong = input.required({ transform: booleanAttribute });
}
