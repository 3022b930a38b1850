import { Component, input, model, output } from '@angular/core';

import { SaleProductComponent } from '../../../../common-components/live/sale-product.component';
import { IconDirective } from '../../../../helpers/icon.directive';
import { ProductModel } from '../../../../models/product.model';

/** The product that the host shows now, over the picture. Folded, it is only the switch that opens it. */
@Component({
  selector: 'app-pinned-product',
  imports: [IconDirective, SaleProductComponent],
  templateUrl: './pinned-product.component.html',
  styleUrl: './pinned-product.component.scss',
})
export class PinnedProductComponent {
  readonly product = input.required<ProductModel>();
  readonly currency = input.required<string>();
  readonly isOpen = model.required<boolean>();
  readonly busy = input(false);
  readonly buy = output();
}
