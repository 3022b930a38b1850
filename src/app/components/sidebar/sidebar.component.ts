/*
 * Shows the member's menu: a fixed list of tiles, narrowed by the member's region, and a way over
 * to the partner app. The tiles are plain data with a path and, for some, query parameters. The
 * class picks which of them the template gets and closes the menu before it leaves for the partner
 * app.
 */
import { Component, computed, inject } from '@angular/core';
import { Params } from '@angular/router';

import { SideMenuComponent } from '../../common-components/frame/side-menu.component';
import { IconDirective } from '../../helpers/icon.directive';
import { PAKISTAN } from '../../helpers/regions';
import { AuthenticationService } from '../../services/authentication.service';
import { PageFunctions } from '../../services/page-functions';
import { PartnerApp } from '../../services/partner-app';
import { SharedService } from '../../services/shared.service';
import { CloseAccountComponent } from './close-account.component';

/**
 * Communities and Stores open the same path and differ only in communityId, so the query belongs
 * to the target as much as the path does.
 */
const tiles: { label: string; icon: string; path: string; query?: Params }[] = [
  { label: 'Wallet', icon: 'account-balance-wallet', path: '/ewallet' },
  { label: 'Rewards', icon: 'redeem', path: '/rewards' },
  { label: 'Communities', icon: 'groups', path: '/my_channels', query: { communityId: 1 } },
  { label: 'Stores', icon: 'storefront', path: '/my_channels', query: { communityId: 2 } },
  { label: 'Inbox', icon: 'mail', path: '/messages' },
  { label: 'Events', icon: 'calendar-month', path: '/my_events' },
  { label: 'My Orders', icon: 'receipt-long', path: '/my_marketplace_orders' },
  { label: 'Donations', icon: 'volunteer-activism', path: '/my_donations' },
  { label: 'Favorites', icon: 'favorite', path: '/my_fav' },
  { label: 'Playlist', icon: 'playlist-play', path: '/my_playlist' },
];

/** The member's menu. */
@Component({
  selector: 'app-sidebar',
  imports: [CloseAccountComponent, IconDirective, SideMenuComponent],
  templateUrl: './sidebar.component.html',
  styleUrl: './sidebar.component.scss',
})
export class SidebarComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly page = inject(PageFunctions);
  private readonly partnerApp = inject(PartnerApp);
  protected readonly shared = inject(SharedService);

  protected readonly shownTiles = computed(() => {
    // The only country with rewards.
    const rewards = this.authentication.regionID === PAKISTAN;
    // The label is also the key here: a renamed Rewards tile would no longer match and would show
    // in every region. Outside that region nine of the ten tiles are left, in the same order.
    return tiles.filter(({ label }) => rewards || label !== 'Rewards');
  });

  protected switchToPartner(): void {
    this.page.closeSideMenu();
    this.partnerApp.switchToPartner();
  }
}
