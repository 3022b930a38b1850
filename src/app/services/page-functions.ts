import { inject, Service } from '@angular/core';

import { Phone } from '../native/phone';
import { NotificationService } from './notification.service';
import { SharedService } from './shared.service';

/** Milliseconds within which a second press leaves the app. */
const TIME_PERIOD_TO_EXIT = 2000;

/** What the bars, the menus and the back button call: it opens the side menu, and leaves the app. */
@Service()
export class PageFunctions {
  private readonly shared = inject(SharedService);
  private readonly notifications = inject(NotificationService);
  private readonly phone = inject(Phone);

  private lastTimeBackPress = 0;

  /** Opens the side menu, or closes it when it is open. */
  openSideMenu(): void {
    this.setSideMenu(!this.shared.isSideBarVisible);
  }

  closeSideMenu(): void {
    if (this.shared.isSideBarVisible) this.setSideMenu(false);
  }

  /** Leaves the app if it is called twice within a short time. The first time, the member reads that. */
  exitApplication(): void {
    if (!this.phone.isNativeShell) return;
    const now = Date.now();
    if (now - this.lastTimeBackPress < TIME_PERIOD_TO_EXIT) {
      this.phone.exitApp();
    } else {
      this.notifications.showHint('Press again to exit.');
      this.lastTimeBackPress = now;
    }
  }

  private setSideMenu(visible: boolean): void {
    this.shared.toggleSidebar(visible);
    this.shared.isSideBarVisible = visible;
  }
}
