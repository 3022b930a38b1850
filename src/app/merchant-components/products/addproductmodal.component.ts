import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { IonInput } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { NewPictures } from '../../components/bottom-sheets/new-pictures';
import { DialogHeaderComponent } from '../../components/modals/dialog-header.component';
import { accepted } from '../../helpers/accepted';
import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { longest } from '../../helpers/forms/longest';
import { readAmount } from '../../helpers/forms/typed-number';
import { IconDirective } from '../../helpers/icon.directive';
import { NewProduct, ProductModel, TypedProduct } from '../../models/product.model';
import { ApiService } from '../../services/api.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { injectOverlay } from '../../services/overlays';
import { PictureUpload } from '../../services/picture-upload';
import { DefaultStore } from '../default-store';

type Draft = Pick<TypedProduct<NewProduct>, 'name' | 'price' | 'quantity' | 'size'>;

/** A product of the default store, new or to be changed. */
@Component({
  selector: 'app-addproductmodal',
  imports: [AcceptDirective, DialogHeaderComponent, IconDirective, IonInput, SubmitButtonComponent],
  templateUrl: './addproductmodal.component.html',
  styleUrl: './addproductmodal.component.scss',
})
export class AddproductmodalComponent {
  /** The product to change. Without it, a new one is added. */
  readonly selectedProduct = input<ProductModel>();

  private readonly api = inject(ApiService);
  /** The store at the moment when the dialog opens: the merchant may choose another one in another tab. */
  private readonly storeID = inject(DefaultStore).id();
  private readonly newPictures = inject(NewPictures);
  private readonly notifications = inject(NotificationService);
  private readonly uploads = inject(PictureUpload);

  protected readonly dialog = injectOverlay<ProductModel>();
  protected readonly saving = oneAtATime();

  protected readonly draft = linkedSignal((): Draft => {
    const { name = '', price = '', quantity = '', size = '' } = this.selectedProduct() ?? {};
    return { name, price, quantity, size };
  });
  protected readonly longestTitle = computed(() => longest(25, this.selectedProduct()?.name));
  protected readonly longestSize = computed(() => longest(25, this.selectedProduct()?.size));
  /** The picture of the product, or a new one that lies only on the phone yet: a data address. */
  protected readonly selectedImageUrl = linkedSignal(() => this.selectedProduct()?.image ?? '');
  private readonly isNewPicture = computed(() => this.selectedImageUrl().startsWith('data:'));
  /** Where the new picture is stored. A second try to save the product does not store it again. */
  private readonly productImage = linkedSignal({ source: this.selectedImageUrl, computation: () => '' });

  protected change(field: keyof Draft, text: string | null | undefined): void {
    this.draft.update((draft) => ({ ...draft, [field]: text ?? '' }));
  }

  protected async onExposureImageFileSelect(): Promise<void> {
    const [picture] = await this.newPictures.choose({ count: 1, height: 640, quality: 75 });
    if (picture) this.selectedImageUrl.set(picture);
  }

  /** Removes the new picture. A product that has a stored one keeps it. */
  protected resetImageSelection(): void {
    this.selectedImageUrl.set('');
  }

  protected manageProduct(): void {
    const draft = this.draft();
    const hasPicture = this.isNewPicture() || !!this.selectedProduct()?.image;
    if (!hasPicture || !Object.values(draft).every(Boolean)) {
      return this.notifications.showWarning('All fields are required.');
    }
    const price = typeof draft.price === 'string' ? readAmount(draft.price) : draft.price;
    if (!price) return this.notifications.showWarning('Please enter a price such as 12.50.');
    void this.saving.run(() => this.dialog.closeWith(this.save({ ...draft, price })));
  }

  private async save(draft: Draft): Promise<ProductModel> {
    if (this.isNewPicture() && !this.productImage()) {
      // Stored like the pictures of products in reviews.
      const upload = this.uploads.upload('_productreviews', this.selectedImageUrl());
      this.productImage.set(await firstValueFrom(upload));
    }
    const product = this.selectedProduct();
    return product
      ? this.editProduct({ ...product, ...draft, image: this.productImage() || product.image })
      : this.addProduct(draft);
  }

  private async addProduct(draft: Draft): Promise<ProductModel> {
    const { data, message } = await accepted(
      this.api.InsertProduct({
        ...draft,
        liveSessionID: '',
        communityID: this.storeID,
        isCurrentProduct: false,
        image: this.productImage(),
        usedQuantity: 0,
      }),
    );
    this.notifications.showSuccess(message);
    return data;
  }

  private async editProduct(product: TypedProduct<ProductModel>): Promise<ProductModel> {
    const { message } = await accepted(this.api.EditProduct(product));
    this.notifications.showSuccess(message);
    return { ...product, price: Number(product.price), quantity: Number(product.quantity) };
  }
}

/** Lets the merchant add a product to the default store, or change this one. Answers the product as it was saved. */
export function askProduct(dialogs: Dialogs, selectedProduct?: ProductModel): Promise<ProductModel | undefined> {
  return dialogs.open(
    AddproductmodalComponent,
    { selectedProduct },
    { label: 'Product for Sale', static: true, registered: true },
  );
}
