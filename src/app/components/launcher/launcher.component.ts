import { Component, inject, OnInit } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent, IonSpinner } from '@ionic/angular';
import { finalize } from 'rxjs';

import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';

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
export class LauncherComponent implements OnInit {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);

  ngOnInit(): void {
    this.api
      .GetMarketplaceCategories()
      .pipe(finalize(() => this.goOn()))
      .subscribe({
        next: ({ status, data }) => {
          if (status === 'success' && data.length) {
            sessionStorage.setItem('marketplace_parent_categories', JSON.stringify(data));
          }
        },
        error: () => undefined,
      });
    if (!this.authentication.currentUserValue) void this.router.navigate(['/login']);
  }

  /** Unless something else has opened a screen meanwhile. */
  private goOn(): void {
    if (this.router.url !== '/') return;
    void this.router.navigate([this.authentication.currentUserValue ? '/home_member' : '/login']);
  }
}
