import { Location } from '@angular/common';
import { afterNextRender, Component, computed, effect, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { GuardsCheckEnd, NavigationEnd, Router } from '@angular/router';
import { Config, IonApp, IonRouterOutlet } from '@ionic/angular';
import { filter, fromEvent, map, merge } from 'rxjs';

import { GlobalConstants } from '../environments/environment';
import { AppbarComponent } from './components/appbar/appbar.component';
import { confirm } from './components/modals/confirmdialogs.component';
import { NavBottomComponent } from './components/nav-bottom/nav-bottom.component';
import { NoticesComponent } from './components/notices/notices.component';
import { SidebarComponent } from './components/sidebar/sidebar.component';
import { frameFor } from './frame-for';
import { IconDirective } from './helpers/icon.directive';
import { PageStepsDirective } from './helpers/pages/page-steps.directive';
import { AppBarMerchantComponent } from './merchant-components/bars/app-bar-merchant.component';
import { NavBottomMerchantComponent } from './merchant-components/bars/nav-bottom-merchant.component';
import { SidebarMerchantComponent } from './merchant-components/bars/sidebar-merchant.component';
import { Phone } from './native/phone';
import { membersOnly } from './services/auth.guard';
import { AuthenticationService } from './services/authentication.service';
import { BackSteps } from './services/back-steps';
import { Dialogs } from './services/dialogs';
import { MemberSession } from './services/member-session';
import { NotificationService } from './services/notification.service';
import { SharedService } from './services/shared.service';
import { Sheets } from './services/sheets';
import { StartUp } from './services/start-up/start-up';

/** Milliseconds for which the splash screen covers the first screen while it is drawn. */
const TIME_TO_DRAW = 1000;

/** The root screen, with the frame around all others. */
@Component({
  selector: 'app-root',
  imports: [
    AppBarMerchantComponent,
    NavBottomMerchantComponent,
    SidebarMerchantComponent,
    AppbarComponent,
    IonApp,
    IconDirective,
    IonRouterOutlet,
    NavBottomComponent,
    NoticesComponent,
    PageStepsDirective,
    SidebarComponent,
  ],
  templateUrl: './app.component.html',
  styleUrl: './app.component.scss',
})
export class AppComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly backSteps = inject(BackSteps);
  private readonly dialogs = inject(Dialogs);
  private readonly location = inject(Location);
  private readonly notifications = inject(NotificationService);
  private readonly phone = inject(Phone);
  private readonly router = inject(Router);
  private readonly sheets = inject(Sheets);
  private readonly startUp = inject(StartUp);
  protected readonly shared = inject(SharedService);

  private readonly address = toSignal(
    this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map((event) => event.urlAfterRedirects.split('#', 1).join()),
    ),
    { initialValue: this.location.path() || '/' },
  );
  protected readonly frame = computed(() => frameFor(this.address(), !!this.authentication.currentUserValue));
  /**
   * Turns on Ionic's swipe back. Browsers have their own. Members who ask for less motion get none, since the swipe moves an
   * animation.
   */
  protected readonly canSwipeBack = this.phone.isNativeShell && inject(Config).getBoolean('animated');
  protected readonly hasOverlay = this.sheets.areAnyOpen;
  /** Whether the tabs are hidden, since the member scrolls down a feed. */
  protected readonly collapsed = signal(false);

  constructor() {
    const ready = this.phone.ready();
    void ready.then(() => setTimeout(() => this.phone.hideSplashScreen(), TIME_TO_DRAW));
    afterNextRender(() => {
      this.shared.isInternetAvailable = true;
      void ready.then(() => this.startUp.run());
    });

    this.shared.onHeaderVisibilityChange.subscribe((hide) => this.collapsed.set(hide));
    this.router.events.pipe(filter((event) => event instanceof GuardsCheckEnd)).subscribe((event) => {
      if (event.shouldActivate) this.onActivateRoute(event.urlAfterRedirects);
    });
    this.shared.onLeaveLiveSession.subscribe(() => void this.confirmLeaveLiveSession());
    effect(() => this.leaveMembersScreen());
    inject(MemberSession).ended.subscribe(() => this.closeAll());
    this.authentication.signedOut.subscribe(() =>
      this.notifications.showInfo('You have been signed out. Please sign in again.'),
    );
    // A window in the background may miss the event, so it also checks when it is shown again.
    merge(fromEvent(window, 'storage'), fromEvent(document, 'visibilitychange')).subscribe(() =>
      this.authentication.followOtherWindows(),
    );
  }

  protected back(): void {
    this.backSteps.back('sheet', 'dialog');
  }

  private onActivateRoute(address: string): void {
    this.backSteps.closeAll();
    this.shared.toggleHeaderVisibility(false);
    GlobalConstants.selectedRoute = frameFor(address, true).selectedRoute;
  }

  private async confirmLeaveLiveSession(): Promise<void> {
    const question = { title: 'Confirm!', message: 'Are you sure you want to leave current live session?' };
    if (await confirm(this.dialogs, question)) this.location.back();
  }

  /** Runs when the member signs out: the open sheets and dialogs, such as a verification, are theirs. */
  private closeAll(): void {
    this.dialogs.closeAll();
    this.sheets.closeAll();
  }

  /** The back end can sign the member out at any moment. Then a screen for members can't stay open. */
  private leaveMembersScreen(): void {
    if (this.authentication.currentUserValue || this.router.currentNavigation()) return;
    const { firstChild } = this.router.routerState.snapshot.root;
    if (firstChild?.routeConfig?.canActivate?.includes(membersOnly)) void this.router.navigate(['/login']);
  }
}
