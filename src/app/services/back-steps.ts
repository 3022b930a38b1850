import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular';

import { GlobalConstants } from '../../environments/environment';
import { endFullScreen } from '../helpers/pages/end-full-screen';
import { isAnyComing, openOverlays } from '../helpers/pages/open-overlays';
import { pathOf } from '../helpers/pages/path-of';
import { closeOverlays } from './overlays';
import { PageFunctions } from './page-functions';
import { SharedService } from './shared.service';

/** What the back buttons on the screen can close. */
type Open = 'sheet' | 'dialog';

@Service()
export class BackSteps {
  private readonly location = inject(Location);
  private readonly navigation = inject(NavController);
  private readonly page = inject(PageFunctions);
  private readonly shared = inject(SharedService);
  private readonly panels = new Set<() => void>();

  /** Closes the first of these that is open; with none open, leaves the screen. */
  back(...closes: Open[]): void {
    if (!closes.some((open) => this.close(open))) this.leaveScreen();
  }

  /** For the phone's back button: closes only what lies on top. Answers whether there was anything to close. */
  closeTopmost(): boolean {
    if (endFullScreen() || isAnyComing()) return true;
    // Overlays that can't be closed are skipped.
    const overlay = openOverlays()
      .filter(({ canDismiss = true }) => canDismiss)
      .at(-1);
    const panel = [...this.panels].at(-1);
    if (overlay) void overlay.dismiss();
    else panel?.();
    return !!overlay || !!panel || this.closeSideMenu();
  }

  /**
   * For a panel that a page shows over itself: the phone's back button closes it first. Call the function that comes back when
   * the panel is gone.
   */
  closesFirst(close: () => void): () => void {
    this.panels.add(close);
    return () => this.panels.delete(close);
  }

  /** Runs before the next screen opens. Verifications and notices stay open. */
  closeAll(): void {
    endFullScreen();
    this.closeSideMenu();
    while (this.close('dialog'));
    while (this.close('sheet'));
    // Closes questions, menus and the lists of select fields, too.
    closeOverlays();
  }

  /** Goes one step back in the history. On the home screen it leaves the app. If the tab has no earlier page, it leads home. */
  leaveScreen(): void {
    if (pathOf(this.location.path()).includes('home_member')) this.page.exitApplication();
    else if (hasScreenBehind()) this.location.back();
    else void this.navigation.navigateRoot('/', { replaceUrl: true });
  }

  private close(open: Open): boolean {
    if (open === 'sheet') {
      const { activeBottomSheet } = GlobalConstants;
      GlobalConstants.activeBottomSheet = null;
      activeBottomSheet?.dismiss();
      return !!activeBottomSheet;
    }
    const { activeModal } = GlobalConstants;
    GlobalConstants.activeModal = null;
    activeModal?.close();
    return !!activeModal;
  }

  private closeSideMenu(): boolean {
    const { isSideBarVisible } = this.shared;
    this.page.closeSideMenu();
    return isSideBarVisible;
  }
}

/** The history may begin with pages of other sites. Older phones can't tell these apart. */
function hasScreenBehind(): boolean {
  const { navigation } = window as { navigation?: { canGoBack: boolean } };
  return navigation?.canGoBack ?? history.length > 1;
}
