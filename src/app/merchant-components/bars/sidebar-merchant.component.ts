/*
 * Draws the merchant's side menu for as long as the shared service says that the side bar is
 * visible. Its rows come from a table, and a click hands the row's path and query to the goTo of
 * the surrounding side menu, which the template reaches through `#menu`. Log Out stands outside
 * the table because it calls logout and has no path to go to.
 */
import { Component, inject } from '@angular/core';
import { Params, Router } from '@angular/router';

import { SideMenuComponent } from '../../common-components/frame/side-menu.component';
import { IconDirective } from '../../helpers/icon.directive';
import { SharedService } from '../../services/shared.service';

/** The merchant's menu. All of it leads to the member's screens. */
@Component({
  selector: 'app-sidebar-merchant',
  imports: [IconDirective, SideMenuComponent],
  template: `
    @if (shared.isSideBarVisible) {
      <app-side-menu #menu invitePath="/ref-reward">
        @for (entry of entries; track entry.label) {
          <button type="button" class="row" (click)="menu.goTo(entry.path, entry.query)">
            <ion-icon [name]="entry.icon" /> {{ entry.label }}
          </button>
        }
        <button type="button" class="row" (click)="menu.logout()"><ion-icon name="logout" /> Log Out</button>

        <footer>
          <span>App version: 20/12/2021</span>
          <span>© 2021 Lumavo</span>
        </footer>
      </app-side-menu>
    }
  `,
  styles: `
    :host {
      --menu-width: 250px;
    }
  `,
})
export class SidebarMerchantComponent {
  private readonly router = inject(Router);
  protected readonly shared = inject(SharedService);

  /**
   * Communities and stores open the same path and differ only in communityId, 1 or 2. That is why
   * the template tracks rows by label: labels must stay unique, while paths may repeat.
   */
  protected readonly entries: { label: string; icon: string; path: string; query?: Params }[] = [
    { label: 'My Profile', icon: 'person', path: '/member_profile' },
    { label: 'My Favorites', icon: 'star', path: '/my_fav' },
    { label: 'My Events', icon: 'event', path: '/my_events' },
    { label: 'My Communities', icon: 'subscriptions', path: '/my_channels', query: { communityId: 1 } },
    { label: 'My Stores', icon: 'store', path: '/my_channels', query: { communityId: 2 } },
    { label: 'My Orders', icon: 'shopping-cart', path: '/my_orders' },
    { label: 'My Playlist', icon: 'playlist-play', path: '/my_playlist' },
    { label: 'My Donations', icon: 'volunteer-activism', path: '/my_donations' },
  ];

  showMyDonations(): void {
    void this.router.navigate(['/my_donations']);
  }
}
