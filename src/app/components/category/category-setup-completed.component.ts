/*
 * Ends the initial setup with a button that leads to the list of channels. Pressing it reloads the
 * account first and opens the list only if that succeeds; otherwise a failure is shown and the
 * member stays here and can press again. The two inputs are not used on this screen but passed on
 * as the query of the next one.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton, IonContent } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { MilestoneComponent } from '../../common-components/milestone.component';
import { nextScreen } from '../../helpers/pages/next-screen';
import { getBoolean } from '../../helpers/utils';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';

@Component({
  selector: 'app-category-setup-completed',
  imports: [IonButton, IonContent, MilestoneComponent],
  template: `
    <ion-content>
      <app-milestone heading="Welcome!">
        <p>You have completed the initial setup.</p>
        <p class="quiet">Press the button bellow to begin subscribing to your favorite communities</p>
        <ion-button [disabled]="search.running()" (click)="searchChannels()">Search Community</ion-button>
      </app-milestone>
    </ion-content>
  `,
})
export class CategorySetupCompletedComponent {
  readonly subCategoryPrefixID = input<string>();
  /**
   * False when nothing is bound; whatever is bound goes through `getBoolean` first.
   */
  readonly isFirstTime = input(false, { transform: getBoolean });

  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly open = nextScreen();

  /**
   * Its `running` disables the button, so a second press can't start another reload during the
   * first.
   */
  protected readonly search = oneAtATime();

  /** The list of channels reads the new interest from the account, so that is reloaded first. */
  protected searchChannels(): void {
    void this.search.run(async () => {
      // Put together before the wait, so the next screen gets the values from the time of the
      // press.
      const query = { subCategoryPrefixID: this.subCategoryPrefixID(), isFirstTime: this.isFirstTime() };
      if (await firstValueFrom(this.authentication.reloadAccount())) await this.open('/channels', query);
      else this.notifications.showFailure();
    });
  }
}
