import { Component, input, signal } from '@angular/core';

import { StarsComponent } from '../../../common-components/stars.component';
import { StepperComponent } from '../../../common-components/stepper.component';
import { ProductChoice } from './product-choice';
import { ProductPicturesComponent } from './product-pictures.component';

/** Descriptions with more characters than this are cut off, and can be opened. */
const LONG = 160;

/** What is bought, what it costs, and how many of it. */
@Component({
  selector: 'app-product-panel',
  imports: [ProductPicturesComponent, StarsComponent, StepperComponent],
  templateUrl: './product-panel.component.html',
  styleUrl: './product-panel.component.scss',
})
export class ProductPanelComponent {
  readonly choice = input.required<ProductChoice>();
  readonly brand = input<string>();
  readonly currency = input.required<string>();

  protected readonly LONG = LONG;
  protected readonly isReadMore = signal(false);
}
