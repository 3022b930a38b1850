import { Component, input } from '@angular/core';

import { FigureComponent } from '../figure.component';
import { Pricing } from './pricing';

/** What the sum of an order is made of. */
@Component({
  selector: 'app-order-totals',
  imports: [FigureComponent],
  templateUrl: './order-totals.component.html',
  styleUrl: './order-totals.component.scss',
})
export class OrderTotalsComponent {
  readonly pricing = input.required<Pricing>();
  readonly currency = input.required<string>();
}
