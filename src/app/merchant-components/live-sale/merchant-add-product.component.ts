/*
 * Collects a few typed fields and perhaps a picture, and adds the product to the sale. The fields
 * write into a plain object, while a signal holds the chosen picture until it is uploaded. Adding
 * goes in a fixed order: upload, insert, tell the hub; each step needs the result of the one
 * before. The sheet closes without waiting for any of this.
 */
import { Component, inject, input, signal } from '@angular/core';
import { IonButton, IonInput } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { NewPictures } from '../../components/bottom-sheets/new-pictures';
import { SheetFrameComponent } from '../../components/bottom-sheets/sheet-frame.component';
import { accepted } from '../../helpers/accepted';
import { NextKeyDirective } from '../../helpers/forms/next-key.directive';
import { IconDirective } from '../../helpers/icon.directive';
import { HubConnection, tellHub } from '../../helpers/live/hub-connection';
import { LiveSessionModel } from '../../models/live-session.model';
import { NewProduct, TypedProduct } from '../../models/product.model';
import { ApiService } from '../../services/api.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { injectOverlay, Inputs } from '../../services/overlays';
import { PictureUpload } from '../../services/picture-upload';
import { Sheets } from '../../services/sheets';
import { DefaultStore } from '../default-store';

/**
 * The values are as typed, so a price may be the text '12.50' and is sent in that form.
 */
type Typed = Pick<TypedProduct<NewProduct>, 'name' | 'price' | 'quantity' | 'size' | 'image'>;

/** A short form for a product that the store sells only in this live sale. */
@Component({
  selector: 'app-merchant-add-product',
  imports: [IconDirective, IonButton, IonInput, NextKeyDirective, SheetFrameComponent],
  templateUrl: './merchant-add-product.component.html',
  styleUrl: './merchant-add-product.component.scss',
})
export class MerchantAddProductComponent {
  readonly connection = input.required<HubConnection>();
  readonly sessionID = input.required<string>();
  readonly livesessionmodel = input.required<LiveSessionModel>();

  private readonly api = inject(ApiService);
  private readonly defaultStore = inject(DefaultStore);
  private readonly newPictures = inject(NewPictures);
  private readonly uploads = inject(PictureUpload);
  protected readonly sheet = injectOverlay();

  /**
   * `name` is also the key in `product` under which the typed text belongs, so it must match a key
   * of Typed.
   */
  protected readonly fields: { name: keyof Typed; placeholder: string; inputmode: 'text' | 'decimal' | 'numeric' }[] = [
    { name: 'name', placeholder: 'Enter Product Name', inputmode: 'text' },
    { name: 'price', placeholder: 'Enter Product price', inputmode: 'decimal' },
    { name: 'quantity', placeholder: 'Enter Product Quantity', inputmode: 'numeric' },
    { name: 'size', placeholder: 'Enter Product Size', inputmode: 'text' },
  ];
  /** Fields that nobody has touched are not sent. The back end says what is missing. */
  protected readonly product = {} as Typed;
  protected readonly picture = signal<string | undefined>(undefined);
  private readonly adding = oneAtATime();

  protected async choosePicture(): Promise<void> {
    const [chosen] = await this.newPictures.choose({ height: 640, quality: 75 });
    // If no picture comes back, the one chosen earlier stays.
    if (chosen) this.picture.set(chosen);
  }

  /** The merchant doesn't wait for the answer, and hears of it only when it is a refusal. */
  protected AddProduct(): void {
    void this.adding.run(async () => {
      const picture = this.picture();
      // The product carries the stored picture's address, so the upload has to finish first. If it
      // fails, the run ends here and no product is inserted. Without a picture this step is
      // skipped and `image` stays undefined.
      if (picture) this.product.image = await firstValueFrom(this.uploads.upload('_productreviews', picture));
      const { name, price, quantity, size, image } = this.product;
      // A refusal rejects here, so the audience never hears of a product that was not stored. The
      // store's id is read at this moment, after the upload, and not when the sheet opens.
      const { data } = await accepted(
        this.api.InsertProduct({
          name,
          price,
          quantity,
          size,
          liveSessionID: this.sessionID(),
          communityID: this.defaultStore.id(),
          isCurrentProduct: false,
          image,
        }),
      );
      // The audience gets the product as the back end answered it, not the typed texts.
      void tellHub(this.connection(), 'NotifyAddproduct', this.livesessionmodel(), data);
    });
    // Outside the run, so the sheet closes at once while upload and insertion go on.
    this.sheet.close();
  }
}

/**
 * Resolves when the sheet closes, which can be before the product is stored. Callers must not take
 * it as a sign that the product exists.
 */
export async function addSaleProduct(sheets: Sheets, sale: Inputs<MerchantAddProductComponent>): Promise<void> {
  await sheets.open(MerchantAddProductComponent, sale, { label: 'Add Product' });
}
