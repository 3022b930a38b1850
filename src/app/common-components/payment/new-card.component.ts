import { Component, computed, input } from '@angular/core';
import { IonInput } from '@ionic/angular';

import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { NextKeyDirective } from '../../helpers/forms/next-key.directive';
import { CardNumberDirective, inFours } from './card-number.directive';
import { PayFootComponent } from './pay-foot.component';
import { PaymentRoad } from './payment-road';

/** A bank card that the member types. */
@Component({
  selector: 'app-new-card',
  imports: [AcceptDirective, CardNumberDirective, IonInput, NextKeyDirective, PayFootComponent],
  templateUrl: './new-card.component.html',
  styleUrl: './new-card.component.scss',
})
export class NewCardComponent {
  readonly road = input.required<PaymentRoad>();

  protected readonly card = computed(() => this.road().newCard());
  protected readonly inFours = inFours;

  protected change(part: Partial<ReturnType<PaymentRoad['newCard']>>): void {
    this.road().newCard.update((typed) => ({ ...typed, ...part }));
  }
}
