import { Component, input } from '@angular/core';
import { IonSpinner } from '@ionic/angular';

import { Pricing } from './pricing';

/** What an order costs, down to the amount to pay. */
@Component({
  selector: 'app-order-totals',
  imports: [IonSpinner],
  templateUrl: './order-totals.component.html',
  styleUrl: './order-totals.component.scss',
})
export class OrderTotalsComponent {
  readonly pricing = input.required<Pricing>();
  readonly currency = input.required<string>();
}
