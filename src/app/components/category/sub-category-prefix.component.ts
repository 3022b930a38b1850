/*
 * Loads the choices that belong to the chosen sub category, saves the picked one together with the
 * ids of the earlier steps, and then moves on. The inputs bear the names of the query parameters
 * that the step before puts in the URL. One run of saving covers both the request and the move to
 * the next screen, and the list is shown as busy while it lasts.
 */
import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';

import { ChoiceListComponent } from '../../common-components/choice-list.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { accepted, evenIfRefused } from '../../helpers/accepted';
import { nextScreen } from '../../helpers/pages/next-screen';
import { getBoolean, idFrom } from '../../helpers/utils';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { SetupStepComponent } from './setup-step.component';

/** The last step, which saves the interest. */
@Component({
  selector: 'app-sub-category-prefix',
  imports: [ChoiceListComponent, IonContent, ListStateComponent, SetupStepComponent],
  template: `
    <ion-content class="cards">
      <app-setup-step [step]="3" [task]="'Select ' + (options.rows()[0]?.groupName ?? '')" />
      <app-list-state [list]="options">
        <app-choice-list
          [choices]="options.rows()"
          [busy]="saving.running()"
          (chosen)="updateCatergoryPreferences($event.id)"
          (back)="back()"
        />
      </app-list-state>
    </ion-content>
  `,
})
export class SubCategoryPrefixComponent {
  /**
   * Values from a URL are text, so the transform turns them into numbers. The initial 0 stands
   * until a value is bound and does not pass through the transform.
   */
  readonly categoryID = input(0, { transform: idFrom });
  readonly subCategoryID = input(0, { transform: idFrom });
  /**
   * In a URL the flag is text, and the text 'false' would count as true in a condition, so it is
   * converted before goOn branches on it.
   */
  readonly isFirstTime = input(false, { transform: getBoolean });

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly open = nextScreen();
  private readonly router = inject(Router);

  /**
   * The signal itself is handed over, not its value: inputs are not bound yet while fields are
   * initialised, and reading it here would give 0.
   */
  protected readonly options = loadedList(this.subCategoryID, (id) =>
    this.api.getSubCategoryPrefixes(id).pipe(evenIfRefused()),
  );
  protected readonly saving = oneAtATime();

  protected updateCatergoryPreferences(subCategoryPrefixID: number): void {
    const interest = {
      categoryID: this.categoryID(),
      subCategoryID: this.subCategoryID(),
      subCategoryPrefixID,
      memberID: this.authentication.memberID,
    };
    void this.saving.run(async () => {
      const refused = 'Unable to complete setup. Please contact support.';
      // The request takes a list, hence the array around the one interest. If this promise
      // rejects, the line below is skipped and the member stays on this screen.
      await accepted(this.api.updateMemberCatergoryPreference([interest]), 'error', refused);
      await this.goOn(subCategoryPrefixID);
    });
  }

  protected back(): void {
    // Leads to the first step, not the second, and carries no query parameters, so category and
    // sub category are chosen anew.
    void this.router.navigate(['/category']);
  }

  private async goOn(subCategoryPrefixID: number): Promise<void> {
    const isFirstTime = this.isFirstTime();
    if (isFirstTime) this.notifications.showInfo('Initial setup completed.');
    // A first setup ends on '/category_setup_completed', a later change on '/channels'; both get
    // the same parameters.
    await this.open(isFirstTime ? '/category_setup_completed' : '/channels', { subCategoryPrefixID, isFirstTime });
  }
}
