/*
 * Gives the tab bar its four entries and carries out what a tap on each one means. Three of them
 * change the page through Ionic's `NavController`, while the search opens as a sheet over the
 * current page.
 */
import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular';

import { TabBarComponent } from '../../common-components/frame/tab-bar.component';
import { Sheets } from '../../services/sheets';
import { openSearch } from '../bottom-sheets/search/search.component';

/** The tabs of the main screens. They stand under the app bar. */
@Component({
  selector: 'app-nav-bottom',
  imports: [TabBarComponent],
  template: `<app-tab-bar id="footer-menu1" label="Main screens" [tabs]="tabs" />`,
})
export class NavBottomComponent {
  private readonly navigation = inject(NavController);
  private readonly sheets = inject(Sheets);

  /**
   * The tab bar gets the actions as data. The arrow functions keep `this` on the component when
   * `open` is called from there.
   */
  protected readonly tabs = [
    { key: 'Home', label: 'Home', icon: 'home', open: () => this.home() },
    { key: 'Marketplace', label: 'Marketplace', icon: 'storefront', open: () => this.marketplace() },
    { key: 'CommunityTimeLine', label: 'Communities', icon: 'groups', open: () => this.trend() },
    { key: 'Search', label: 'Search', icon: 'search', open: () => this.openSearchSheet() },
  ];

  /** Returns to the home page below the others instead of stacking a second one. */
  private home(): void {
    void this.navigation.navigateBack('/home_member');
  }

  /**
   * Goes forward, unlike `home`: the page that the member leaves stays below, and a step back
   * returns to it.
   */
  private marketplace(): void {
    void this.navigation.navigateForward('/marketplace');
  }

  private trend(): void {
    void this.navigation.navigateForward('/community_new_timeline');
  }

  private openSearchSheet(): void {
    void openSearch(this.sheets);
  }
}
