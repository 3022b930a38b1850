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

/** What the back controls of the app close before they leave the screen. */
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

  /** The phone's own button: closes the topmost of all that lies open, and nothing else. Answers whether anything did. */
  closeTopmost(): boolean {
    if (endFullScreen() || isAnyComing()) return true;
    // What can't be closed is passed over.
    const overlay = openOverlays()
      .filter(({ canDismiss = true }) => canDismiss)
      .at(-1);
    const panel = [...this.panels].at(-1);
    if (overlay) void overlay.dismiss();
    else panel?.();
    return !!overlay || !!panel || this.closeSideMenu();
  }

  /** For what lies open in the page itself: the phone's button closes it first. Answers how to take that back. */
  closesFirst(close: () => void): () => void {
    this.panels.add(close);
    return () => this.panels.delete(close);
  }

  /** Before the next screen: what lies open over this one goes with it, except for verifications and notices. */
  closeAll(): void {
    endFullScreen();
    this.closeSideMenu();
    while (this.close('dialog'));
    while (this.close('sheet'));
    // Also questions, menus and lists that the control kit has opened by itself.
    closeOverlays();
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

/** The history may begin with pages of others. Older phones don't tell them apart. */
function hasScreenBehind(): boolean {
  const { navigation } = window as { navigation?: { canGoBack: boolean } };
  return navigation?.canGoBack ?? history.length > 1;
}
