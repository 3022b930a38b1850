/*
 * Lets the member pick a main category and one below it in a sheet, and answers with a single id.
 * Two writable signals start from the category passed in and are kept in step by the change
 * handlers: a new main category picks a child, and a new child may move the main one. On submit
 * the child's id goes before the parent's, and chooseCategory turns the sheet's result into an id
 * for the caller.
 */
import { Component, computed, input, linkedSignal } from '@angular/core';
import { IonButton, IonSelect, IonSelectOption } from '@ionic/angular';

import { IconDirective } from '../../../helpers/icon.directive';
import { CategoryModel } from '../../../models/category.model';
import { marketplaceCategories } from '../../../services/marketplace-categories';
import { injectOverlay } from '../../../services/overlays';
import { Sheets } from '../../../services/sheets';
import { SheetFrameComponent } from '../../bottom-sheets/sheet-frame.component';

/** Chooses a main category, and perhaps one below it, or all. */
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

  private readonly sheet = injectOverlay<number>();
  protected readonly categories = marketplaceCategories();

  /** The id of the main category; 0 for all, as in `childID`. */
  protected readonly parentID = linkedSignal(() => {
    // A category 12 below 3 gives 3 here; a main category 3 without a parent gives its own id, 3;
    // no category gives 0.
    const { id = 0, parentId } = this.category() ?? {};
    return Number(parentId) || id;
  });
  protected readonly childID = linkedSignal(() => {
    // The counterpart of parentID: category 12 below 3 gives 12, whereas a main category gives 0,
    // meaning no child is chosen.
    const { id = 0, parentId } = this.category() ?? {};
    return Number(parentId) ? id : 0;
  });
  /**
   * With 0 as the main category, the children of all main categories are offered in one list.
   */
  protected readonly childCategories = computed(() =>
    this.parentID()
      ? this.categories.below(this.parentID())
      : this.categories.main().flatMap(({ id }) => this.categories.below(id)),
  );

  protected onChangeCategory(id: number): void {
    this.parentID.set(id);
    // childCategories is computed from parentID, so the parent has to be set first; otherwise the
    // first child would come from the former category. A category without children gives 0.
    this.childID.set(id ? (this.childCategories()[0]?.id ?? 0) : 0);
  }

  protected onChangeSubCategory(id: number): void {
    this.childID.set(id);
    // A child picked from the list of all brings its own parent along. An id without a row leaves
    // the main category as it was.
    const parent = this.categories.rows().find((category) => category.id === id)?.parentId;
    if (parent) this.parentID.set(parent);
  }

  protected submit(): void {
    // Without loaded categories the answer is undefined, not 0, because 0 would be taken as a
    // choice of all.
    this.sheet.close(this.categories.rows().length ? this.childID() || this.parentID() : undefined);
  }
}

/** Answers the id of the category that was chosen, 0 for all, or the current one when the member has closed the sheet. */
export async function chooseCategory(sheets: Sheets, current?: CategoryModel): Promise<number | undefined> {
  const chosen: number | undefined = await sheets.open(
    ProductExplorerFiltersComponent,
    { category: current },
    { label: 'Filters', cssClass: 'without-handle' },
  );
  // With || instead of ??, a chosen 0 would fall back to the current category.
  return chosen ?? current?.id;
}
