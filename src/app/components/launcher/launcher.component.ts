import { Component, inject } from '@angular/core';
import { IonContent, IonSpinner, NavController } from '@ionic/angular';
import { catchError, EMPTY } from 'rxjs';

import { onVisit } from '../../helpers/pages/on-visit';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { fetchCategories } from '../../services/marketplace-categories';

/** The root address: shows the mark of the start page while the first screen is chosen. */
@Component({
  selector: 'app-launcher',
  imports: [IonContent, IonSpinner],
  template: `
    <ion-content [scrollY]="false">
      <div class="launch-mark">
        <img src="./assets/img/logo.png" alt="Lumavo" />
        <ion-spinner aria-label="Loading" />
      </div>
    </ion-content>
  `,
})
export class LauncherComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly navigation = inject(NavController);

  constructor() {
    // Loads the categories before the marketplace needs them. This page doesn't wait for them.
    fetchCategories(inject(ApiService))
      .pipe(catchError(() => EMPTY))
      .subscribe();
    // A link may cover this page before it has led on. The step back from there must not end here.
    onVisit(() => this.goOn());
  }

  private goOn(): void {
    const firstScreen = this.authentication.currentUserValue ? '/home_member' : '/login';
    void this.navigation.navigateRoot(firstScreen, { replaceUrl: true });
  }
}
