/*
 * Loads the sub categories of the category named in the URL and passes the chosen one on to
 * '/sub_category_prefix'. The inputs stay the text that arrives: only the request needs a number,
 * and the flag goes through unread. Nothing is saved here, so all that the last step needs has to
 * be in the query parameters.
 */
import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';

import { ChoiceListComponent } from '../../common-components/choice-list.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { evenIfRefused } from '../../helpers/accepted';
import { idFrom } from '../../helpers/utils';
import { ApiService } from '../../services/api.service';
import { loadedList } from '../../services/lists/loaded-list';
import { SetupStepComponent } from './setup-step.component';

/**
 * The second of the three steps. Its task takes groupName from the first row, so it reads just
 * "Select " while there are no rows.
 */
@Component({
  selector: 'app-sub-category',
  imports: [ChoiceListComponent, IonContent, ListStateComponent, SetupStepComponent],
  template: `
    <ion-content class="cards">
      <app-setup-step [step]="2" [task]="'Select ' + (options.rows()[0]?.groupName ?? '')" />
      <app-list-state [list]="options">
        <app-choice-list [choices]="options.rows()" (chosen)="next($event.id, $event.name)" (back)="back()" />
      </app-list-state>
    </ion-content>
  `,
})
export class SubCategoryComponent {
  readonly categoryID = input<string>();
  readonly isFirstTime = input<string>();

  private readonly api = inject(ApiService);
  private readonly router = inject(Router);

  /**
   * The id is read inside a function because the input is not bound yet when this field is
   * initialised.
   */
  protected readonly options = loadedList(
    () => idFrom(this.categoryID()),
    (categoryID) => this.api.getSubCategories(categoryID).pipe(evenIfRefused()),
  );

  protected next(subCategoryID: number, subCategoryName: string): void {
    // Navigation replaces the old query parameters, so categoryID and isFirstTime must be repeated
    // or the last step would lose them. The router leaves out those that are undefined.
    const queryParams = {
      categoryID: this.categoryID(),
      subCategoryID,
      subCategoryName,
      isFirstTime: this.isFirstTime(),
    };
    void this.router.navigate(['/sub_category_prefix'], { queryParams });
  }

  protected back(): void {
    void this.router.navigate(['/category']);
  }
}
