/*
 * Binds the form for a new card to the `newCard` signal of the payment flow. The component keeps
 * no copy: what it shows comes from the flow, and changes go back there through `change`.
 */
import { Component, computed, input } from '@angular/core';
import { IonInput } from '@ionic/angular';

import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { NextKeyDirective } from '../../helpers/forms/next-key.directive';
import { CardNumberDirective, inFours } from './card-number.directive';
import { PayFootComponent } from './pay-foot.component';
import { PaymentFlow } from './payment-flow';

/** A bank card that the member types. */
@Component({
  selector: 'app-new-card',
  imports: [AcceptDirective, CardNumberDirective, IonInput, NextKeyDirective, PayFootComponent],
  templateUrl: './new-card.component.html',
  styleUrl: './new-card.component.scss',
  host: { role: 'group', 'aria-label': 'New card' },
})
export class NewCardComponent {
  /**
   * What is typed lives in here and so outlasts this component.
   */
  readonly flow = input.required<PaymentFlow>();

  protected readonly card = computed(() => this.flow().newCard());
  protected readonly inFours = inFours;
  /** A card that is saved with an order becomes the default one anyway. */
  protected readonly asksForDefault = computed(
    () => this.card().saveCardInformation && this.flow().profile.purpose() !== 'goods',
  );

  /**
   * Merges into a new object. The signal may hold the shared constant `noCard`, which must not be
   * changed in place.
   */
  protected change(part: Partial<ReturnType<PaymentFlow['newCard']>>): void {
    this.flow().newCard.update((typed) => ({ ...typed, ...part }));
  }
}
