import { Component, computed, input } from '@angular/core';
import { IonInput } from '@ionic/angular';

import { AcceptDirective } from '../../helpers/accept.directive';
import { NextKeyDirective } from '../../helpers/next-key.directive';
import { SubmitButtonComponent } from '../submit-button.component';
import { PaymentRoad } from './payment-road';

/** A bank card that the member types. */
@Component({
  selector: 'app-new-card',
  imports: [AcceptDirective, IonInput, NextKeyDirective, SubmitButtonComponent],
  templateUrl: './new-card.component.html',
  styleUrl: './new-card.component.scss',
})
export class NewCardComponent {
  readonly road = input.required<PaymentRoad>();

  protected readonly card = computed(() => this.road().newCard());
  /** In fours, as it is printed on the card. */
  protected readonly number = computed(() => this.card().number.replace(/\d{4}(?=\d)/g, '$& '));

  protected change(part: Partial<ReturnType<PaymentRoad['newCard']>>): void {
    this.road().newCard.update((typed) => ({ ...typed, ...part }));
  }

  protected changeNumber(text: string): void {
    this.change({ number: text.replaceAll(' ', '') });
  }
}
