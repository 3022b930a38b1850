import { Component, computed, input, linkedSignal } from '@angular/core';
import { IonButton, IonSelect, IonSelectOption } from '@ionic/angular';

import { IconDirective } from '../../../helpers/icon.directive';
import { CategoryModel } from '../../../models/category.model';
import { marketplaceCategories } from '../../../services/marketplace-categories';
import { injectOverlay } from '../../../services/overlays';
import { Sheets } from '../../../services/sheets';
import { SheetFrameComponent } from '../../bottom-sheets/sheet-frame.component';

/** Chooses a main category, and perhaps one below it. */
@Component({
  selector: 'app-product-explorer-filters',
  imports: [IconDirective, IonButton, IonSelect, IonSelectOption, SheetFrameComponent],
  templateUrl: './product-explorer-filters.component.html',
  styles: `
    app-sheet-frame {
      height: 60dvh;
    }

    ion-button {
      align-self: flex-end;
    }
  `,
})
export class ProductExplorerFiltersComponent {
  readonly category = input<CategoryModel>();

  private readonly sheet = injectOverlay<CategoryModel>();
  protected readonly categories = marketplaceCategories();

  /** 0 for none, as the next one. The first main category stands in for it. */
  protected readonly parentID = linkedSignal(() => {
    const { id = 0, parentId } = this.category() ?? {};
    return Number(parentId) || id;
  });
  protected readonly childID = linkedSignal(() => {
    const { id = 0, parentId } = this.category() ?? {};
    return Number(parentId) ? id : 0;
  });
  protected readonly childCategories = computed(() =>
    this.parentID()
      ? this.categories.below(this.parentID())
      : this.categories.main().flatMap(({ id }) => this.categories.below(id)),
  );

  protected onChangeCategory(id: number): void {
    this.parentID.set(id);
    this.childID.set(this.childCategories()[0]?.id ?? 0);
  }

  protected onChangeSubCategory(id: number): void {
    this.childID.set(id);
    this.parentID.set(Number(this.categories.rows().find((category) => category.id === id)?.parentId));
  }

  protected submit(): void {
    const chosen = this.childID() || this.parentID();
    this.sheet.close(this.categories.rows().find(({ id }) => id === chosen) ?? this.categories.main()[0]);
  }
}

/** Answers the category that was chosen, or the current one when the member has closed the sheet. */
export async function chooseCategory(sheets: Sheets, current?: CategoryModel): Promise<CategoryModel | undefined> {
  const chosen: CategoryModel | undefined = await sheets.open(
    ProductExplorerFiltersComponent,
    { category: current },
    { label: 'Filters', cssClass: 'without-handle' },
  );
  return chosen ?? current;
}
