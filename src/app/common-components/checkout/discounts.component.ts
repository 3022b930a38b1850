import { Component, input } from '@angular/core';
import { IonButton, IonInput, IonToggle } from '@ionic/angular';

import { FigureComponent } from '../figure.component';
import { Pricing } from './pricing';

/** Where the member types the code of a voucher, or pays a part with coins. */
@Component({
  selector: 'app-discounts',
  imports: [FigureComponent, IonButton, IonInput, IonToggle],
  templateUrl: './discounts.component.html',
  styleUrl: './discounts.component.scss',
})
export class DiscountsComponent {
  readonly pricing = input.required<Pricing>();
  readonly currency = input.required<string>();
  /** A payment is on its way: its price must stay. */
  readonly disabled = input.required<boolean>();
}
