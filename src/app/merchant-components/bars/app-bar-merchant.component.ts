/*
 * Draws the bar above the merchant's screens and turns its taps into navigation. The profile
 * picture opens the side menu through PageFunctions, and the button beside the title leaves for
 * the member's home screen. The component keeps no state of its own: picture and menu belong to
 * injected services.
 */
import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular';

import { PageTitleComponent } from '../../common-components/frame/page-title.component';
import { PictureComponent } from '../../common-components/picture.component';
import { openSearch } from '../../components/bottom-sheets/search/search.component';
import { IconDirective } from '../../helpers/icon.directive';
import { PageFunctions } from '../../services/page-functions';
import { ProfilePicture } from '../../services/profile-picture';
import { Sheets } from '../../services/sheets';

/** The merchant's app bar: a step back, the menu, the title, and the way out to the member's screens. */
@Component({
  selector: 'app-appbar-merchant',
  imports: [IconDirective, PageTitleComponent, PictureComponent],
  template: `
    <app-page-title>
      <button type="button" class="icon-button" aria-label="My account" (click)="page.openSideMenu()">
        <app-picture [src]="picture.profileImage()" />
      </button>
    </app-page-title>
    <button type="button" class="member-zone" (click)="gotoHome()">
      Member Zone <ion-icon name="keyboard-double-arrow-right" />
    </button>
  `,
  styles: `
    .member-zone {
      display: flex;
      flex: none;
      align-items: center;
      padding: 0 var(--space-2);
      color: var(--color-accent);
      font-weight: 600;
      // Leaves room for the title, however large the phone's text is.
      font-size: min(var(--text-body), 4vw);
    }

    ion-icon {
      font-size: 20px;
    }

    app-picture {
      width: 32px;
      height: 32px;
      margin: auto;
      border-radius: var(--radius-round);
    }
  `,
})
export class AppBarMerchantComponent {
  private readonly navigation = inject(NavController);
  private readonly sheets = inject(Sheets);
  /**
   * This and `picture` are protected, not private, because the template uses them.
   */
  protected readonly page = inject(PageFunctions);
  protected readonly picture = inject(ProfilePicture);

  /**
   * The target is fixed, whatever screen was open before; navigateBack only makes the change look
   * like a step back.
   */
  protected gotoHome(): void {
    void this.navigation.navigateBack('/home_member');
  }

  /**
   * openSearch is a plain function that is handed the Sheets service, so the component injects it
   * and passes it on.
   */
  openSearchSheet(): void {
    void openSearch(this.sheets);
  }

  /**
   * Unlike gotoHome this moves forward, so the wallet appears as a further step.
   */
  gotoRewardDetail(): void {
    void this.navigation.navigateForward('/ewallet');
  }
}
