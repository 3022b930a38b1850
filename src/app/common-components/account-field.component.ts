/*
 * Wraps one Ionic text input and keeps its value in a model that the parent binds both ways. What
 * is typed passes through latinDigits before it is stored, so the parent receives the converted
 * text.
 */
import { afterNextRender, Component, ElementRef, inject, input, model, viewChild } from '@angular/core';
import { IonInput } from '@ionic/angular';

import { latinDigits } from '../helpers/forms/typed-number';

/** The field for the member's account at the payment service that was chosen above it. It scrolls into view when it appears. */
@Component({
  selector: 'app-account-field',
  imports: [IonInput],
  template: `
    <ion-input
      labelPlacement="stacked"
      [label]="label()"
      [placeholder]="'Enter your  ' + label()"
      [maxlength]="200"
      [value]="account()"
      (ionInput)="account.set(latinDigits($event.detail.value ?? ''))"
    />
  `,
  styles: `
    :host {
      display: block;
      min-height: 3.625rem;
    }
  `,
})
export class AccountFieldComponent {
  readonly label = input.required<string>();
  readonly account = model.required<string>();

  protected readonly latinDigits = latinDigits;
  private readonly field = viewChild.required(IonInput);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Scrolling has to wait for the first render, as the host has no position before it. With
    // 'nearest', a field that is already in full view does not move.
    afterNextRender(() => host.scrollIntoView({ block: 'nearest', behavior: 'smooth' }));
  }

  focus(): void {
    // The query is required, so calling this before the view exists throws.
    void this.field().setFocus();
  }
}
