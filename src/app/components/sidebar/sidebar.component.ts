import { Component, computed, inject, OnDestroy } from '@angular/core';
import { Params, Router } from '@angular/router';
import { IonIcon } from '@ionic/angular';

import { PictureComponent } from '../../common-components/picture.component';
import { HoldsFocusDirective } from '../../helpers/holds-focus.directive';
import { PAKISTAN } from '../../helpers/regions';
import { AuthenticationService } from '../../services/authentication.service';
import { PageFunctions } from '../../services/page-functions';
import { PartnerApp } from '../../services/partner-app';
import { ProfilePicture } from '../../services/profile-picture';
import { SharedService } from '../../services/shared.service';
import { CloseAccountComponent } from './close-account.component';

/** The member's menu. It slides in over the whole frame. */
@Component({
  selector: 'app-sidebar',
  imports: [CloseAccountComponent, HoldsFocusDirective, IonIcon, PictureComponent],
  templateUrl: './sidebar.component.html',
  styleUrl: './sidebar.component.scss',
})
export class SidebarComponent implements OnDestroy {
  private readonly authentication = inject(AuthenticationService);
  private readonly page = inject(PageFunctions);
  private readonly partnerApp = inject(PartnerApp);
  private readonly router = inject(Router);
  protected readonly picture = inject(ProfilePicture);
  protected readonly shared = inject(SharedService);

  private readonly tiles = [
    { label: 'Wallet', icon: 'account-balance-wallet', open: () => this.goTo('/ewallet') },
    { label: 'Rewards', icon: 'redeem', open: () => this.goTo('/rewards') },
    { label: 'Communities', icon: 'groups', open: () => this.gotoDetail(1) },
    { label: 'Stores', icon: 'storefront', open: () => this.gotoDetail(2) },
    { label: 'Inbox', icon: 'mail', open: () => this.goTo('/messages') },
    { label: 'Events', icon: 'calendar-month', open: () => this.goTo('/my_events') },
    { label: 'My Orders', icon: 'receipt-long', open: () => this.goTo('/my_marketplace_orders') },
    { label: 'Donations', icon: 'volunteer-activism', open: () => this.goTo('/my_donations') },
    { label: 'Favorites', icon: 'favorite', open: () => this.goTo('/my_fav') },
    { label: 'Playlist', icon: 'playlist-play', open: () => this.goTo('/my_playlist') },
  ];

  protected readonly shownTiles = computed(() => {
    // The only country with rewards.
    const rewards = this.authentication.regionID === PAKISTAN;
    return this.tiles.filter(({ label }) => rewards || label !== 'Rewards');
  });

  protected get member() {
    return this.authentication.currentUserValue;
  }

  ngOnDestroy(): void {
    this.close();
  }

  protected close(): void {
    this.page.closeSideMenu();
  }

  protected invitefriends(): void {
    this.goTo('/invite');
  }

  protected switchToPartner(): void {
    this.close();
    this.partnerApp.switchToPartner();
  }

  protected goTo(path: string, queryParams: Params = {}): void {
    this.close();
    void this.router.navigate([path], { queryParams });
  }

  protected logout(): void {
    this.close();
    this.authentication.logout();
    void this.router.navigate(['/login']);
  }

  /** The member's communities (1) or stores (2). */
  private gotoDetail(typeID: 1 | 2): void {
    this.goTo('/my_channels', { communityId: typeID });
  }
}
