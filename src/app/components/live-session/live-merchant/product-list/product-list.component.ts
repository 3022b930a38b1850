import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { GlobalConstants } from '../../../../../environments/environment';
import { EmptyStateComponent } from '../../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../../common-components/list-state.component';
import { SaleProductComponent } from '../../../../common-components/live/sale-product.component';
import { IconDirective } from '../../../../helpers/icon.directive';
import { ProductModel } from '../../../../models/product.model';
import { ApiService } from '../../../../services/api.service';
import { AuthenticationService } from '../../../../services/authentication.service';
import { Dialogs } from '../../../../services/dialogs';
import { loadedList } from '../../../../services/lists/loaded-list';
import { saleCurrency } from '../../../../services/live/sale-currency';
import { injectOverlay } from '../../../../services/overlays';
import { Sheets } from '../../../../services/sheets';
import { buyProduct, LiveSale } from '../../../bottom-sheets/buy-product/buy-product.component';
import { SheetFrameComponent } from '../../../bottom-sheets/sheet-frame.component';
import { accountConfirmed } from '../../../modals/verify-account/account-gate';

/** All that a live sale offers. It closes with the product that the member wants to buy. */
@Component({
  selector: 'app-product-list',
  imports: [
    EmptyStateComponent,
    IconDirective,
    IonButton,
    ListStateComponent,
    SaleProductComponent,
    SheetFrameComponent,
  ],
  template: `
    <app-sheet-frame closable icon="package-2" heading="Products">
      <app-list-state [list]="products">
        @for (product of products.rows(); track product.id) {
          <app-sale-product [product]="product">
            <strong>{{ currency() }} {{ product.price }}</strong>
            @if (product.size) {
              <p class="quiet">{{ product.size }}</p>
            }
            @if (product.code) {
              <p class="quiet">Code: {{ product.code }}</p>
            }
            <p class="quiet">Qty: {{ product.totalQuantity }}</p>
            <ion-button aside size="small" (click)="buy(product)">
              <ion-icon slot="start" name="shopping-cart" />Buy now
            </ion-button>
          </app-sale-product>
        } @empty {
          <app-empty-state icon="archive" text="No Product is added in your cart" />
        }
      </app-list-state>
    </app-sheet-frame>
  `,
  styles: `
    app-sheet-frame {
      height: 60dvh;
    }

    p {
      font-size: var(--text-note);
    }
  `,
})
export class ProductListComponent {
  readonly session = input.required<LiveSale['session']>();

  private readonly api = inject(ApiService);
  private readonly dialogs = inject(Dialogs);
  private readonly sheet = injectOverlay<ProductModel>();

  protected readonly products = loadedList(
    () => this.session().id,
    (id) => this.api.GetLiveSessionProducts(id),
  );
  protected readonly currency = saleCurrency(() => this.session().community_id);

  protected async buy(product: ProductModel): Promise<void> {
    if (await accountConfirmed(this.dialogs)) this.sheet.close(product);
  }
}

/** The products of a live sale, to look at and to buy. The room hears of purchases. */
export async function showSaleProducts(sheets: Sheets, sale: LiveSale): Promise<void> {
  const { session } = sale;
  const product: ProductModel | undefined = await sheets.open(ProductListComponent, { session }, { label: 'Products' });
  if (!product) return;
  await buyProduct(sheets, product, sale);
  const { memberID } = sheets.injector.get(AuthenticationService);
  GlobalConstants.puchasesCount = 0;
  sheets.injector
    .get(ApiService)
    .GetLiveSessionPurchaseItems(session.id, memberID)
    .subscribe({
      next: ({ status, data }) => {
        if (status === 'success') GlobalConstants.puchasesCount = data?.length ?? 0;
      },
      error: () => undefined,
    });
}
