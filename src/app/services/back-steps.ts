import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular';

import { GlobalConstants } from '../../environments/environment';
import { pathOf } from '../helpers/pages/frame-for';
import { PageFunctions } from './page-functions';
import { SharedService } from './shared.service';

/** What can lie open over a screen. The back controls of the app differ in which of these they close. */
export type Open = 'choices' | 'side menu' | 'sheet' | 'dialog';

@Service()
export class BackSteps {
  private readonly location = inject(Location);
  private readonly navigation = inject(NavController);
  private readonly page = inject(PageFunctions);
  private readonly shared = inject(SharedService);

  /** Closes the first of these that is open; with none open, leaves the screen. */
  back(...closes: Open[]): void {
    if (!closes.some((open) => this.close(open))) this.leaveScreen();
  }

  /** Answers whether there was something to close. */
  close(open: Open): boolean {
    switch (open) {
      // The list of a select field, which opens it by itself.
      case 'choices': {
        const list = document.querySelector('ion-select-modal')?.closest('ion-modal');
        void list?.dismiss();
        return !!list;
      }
      case 'side menu': {
        const { isSideBarVisible } = this.shared;
        this.page.closeSideMenu();
        return isSideBarVisible;
      }
      case 'sheet': {
        const { activeBottomSheet } = GlobalConstants;
        GlobalConstants.activeBottomSheet = null;
        activeBottomSheet?.dismiss();
        return !!activeBottomSheet;
      }
      case 'dialog': {
        const { activeModal } = GlobalConstants;
        GlobalConstants.activeModal = null;
        activeModal?.close();
        return !!activeModal;
      }
    }
  }

  /**
   * One step back in the history; on the home screen, which is the first, out of the app. A screen opened in a fresh tab
   * has nothing behind it and leads home.
   */
  leaveScreen(): void {
    if (pathOf(this.location.path()).includes('home_member')) this.page.exitApplication();
    else if (hasScreenBehind()) this.location.back();
    else void this.navigation.navigateRoot('/', { replaceUrl: true });
  }
}

/** The history may begin with pages of others. Older phones don't tell them apart. */
function hasScreenBehind(): boolean {
  const { navigation } = window as { navigation?: { canGoBack: boolean } };
  return navigation?.canGoBack ?? history.length > 1;
}
