/*
 * Wraps an Ionic password input whose text lives in the `value` model, so that a parent can bind
 * it both ways. `clearOnEdit` is off because Ionic would otherwise empty a password field when the
 * member returns to edit it.
 */
import { Component, input, model } from '@angular/core';
import { IonInput, IonInputPasswordToggle } from '@ionic/angular';

/** A password field, with an eye that shows what is in it. */
@Component({
  selector: 'app-secret-field',
  imports: [IonInput, IonInputPasswordToggle],
  template: `
    <ion-input
      type="password"
      [value]="value()"
      [placeholder]="placeholder()"
      [aria-label]="placeholder()"
      [maxlength]="maxlength()"
      [autocomplete]="autocomplete()"
      [enterkeyhint]="enterkeyhint()"
      [clearOnEdit]="false"
      (ionInput)="value.set($event.detail.value ?? '')"
    >
      <ion-input-password-toggle slot="end" showIcon="visibility-off" hideIcon="visibility" />
    </ion-input>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class SecretFieldComponent {
  readonly value = model('');
  /**
   * Also the name that screen readers get, since the field has no visible label.
   */
  readonly placeholder = input.required<string>();
  readonly maxlength = input.required<number>();
  readonly autocomplete = input<'current-password' | 'new-password'>('current-password');
  readonly enterkeyhint = input<'next' | 'go'>('go');
}
