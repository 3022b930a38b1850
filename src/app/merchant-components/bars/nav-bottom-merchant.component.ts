/*
 * Gives the shared tab bar the five tabs of the merchant's area and decides what a tap on each
 * does. Store and Sessions lead to screens, while Products, Orders and Go Live end in a notice.
 * Sessions and Go Live first pass through asMerchant, which asks DefaultStore whether the member
 * has a store.
 */
import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular';

import { Tab, TabBarComponent } from '../../common-components/frame/tab-bar.component';
import { AuthenticationService } from '../../services/authentication.service';
import { BackSteps } from '../../services/back-steps';
import { NotificationService } from '../../services/notification.service';
import { DefaultStore } from '../default-store';

/** The tabs of the merchant's area, along the foot of the screen. */
@Component({
  selector: 'app-nav-bottom-merchant',
  imports: [TabBarComponent],
  template: `<app-tab-bar id="footer-menu" label="My store" [tabs]="tabs" />`,
  styles: `
    :host {
      --tab-color: var(--color-text);
    }
  `,
})
export class NavBottomMerchantComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly backSteps = inject(BackSteps);
  private readonly defaultStore = inject(DefaultStore);
  private readonly navigation = inject(NavController);
  private readonly notifications = inject(NotificationService);

  /**
   * The arrow functions keep `this` and run only at a tap, so the list itself never has to be
   * rebuilt.
   */
  protected readonly tabs: readonly Tab[] = [
    { key: 'MerchantHome', label: 'Store', icon: 'store', open: () => this.home() },
    { key: 'MerchantProducts', label: 'Products', icon: 'inventory-2', look: 'quiet', open: () => this.comesLater() },
    { key: 'MerchantOrders', label: 'Orders', icon: 'list-alt', look: 'quiet', open: () => this.comesLater() },
    { key: 'MerchantSessions', label: 'Sessions', icon: 'video-library', open: () => this.sessions() },
    { key: 'GoLive', label: 'Go Live', icon: 'photo-camera', look: 'raised', open: () => this.goLive() },
  ];

  back(): void {
    this.backSteps.back('sheet');
  }

  /**
   * Signs out first and then makes the login screen the new root, so that a step back does not
   * lead into the merchant's area again.
   */
  logout(): void {
    this.authentication.logout();
    void this.navigation.navigateRoot('/login');
  }

  private home(): void {
    void this.navigation.navigateBack('/home-merchant-area');
  }

  /**
   * Shared by the tabs without a screen; the member stays where they are.
   */
  private comesLater(): void {
    this.notifications.showInfo('This feature is not available yet');
  }

  private sessions(): void {
    this.asMerchant(() => void this.navigation.navigateForward('/sessions-merchant-area'));
  }

  /**
   * Without a store the member is told to create one; only with a store do they learn that the
   * feature is still to come.
   */
  private goLive(): void {
    this.asMerchant(() => this.comesLater());
  }

  /** Acts only for a member who has a store, even if that is not open. */
  private asMerchant(act: () => void): void {
    // The stores are read at the tap, so one that was added since the bar appeared counts. An
    // empty list gives the warning, and `act` does not run.
    if (this.defaultStore.stores().length) act();
    else this.notifications.showWarning('First create store..');
  }
}
