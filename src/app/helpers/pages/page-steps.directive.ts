import { Location } from '@angular/common';
import { Directive, inject, Type } from '@angular/core';
import { ActivatedRoute, NavigationSkipped, NavigationStart, Router, RouteReuseStrategy } from '@angular/router';
import { IonRouterOutlet, NavController } from '@ionic/angular';

import { pathOf } from './path-of';

/** The most pages that are kept. A step back to a page that was removed creates it again. */
const MOST_PAGES = 12;

/** What Angular 22.3.4 stores with each step of the browser's history: the number of the step. */
interface StepState {
  readonly ɵrouterPageId?: number;
}

interface Page {
  readonly element: HTMLElement;
  readonly ref: { readonly changeDetectorRef: { reattach(): void }; readonly componentType: Type<unknown> };
  /** The path of the page in front, and empty for all others: Ionic hides those. */
  url: string;
  address?: string;
}

/** The part of Ionic 9.0.5 that keeps the pages. */
interface Stack {
  /** The last one is the page in front. */
  views: Page[];
  activeView?: Page;
  /** True when a swipe has brought in the page already, so that no animation is needed. */
  skipTransition: boolean;
  getExistingView: (route: ActivatedRoute) => Page | undefined;
  insertView: (page: Page, direction: string) => Page[];
  pop: () => Promise<boolean>;
  setActive: (page: Page) => Promise<unknown>;
  startBackTransition: () => Promise<unknown>;
}

/**
 * Pages follow the browser's history. A step back shows the page of that step as it was left. A step forward shows the page that
 * is open at the same address, or creates one; the pages in between stay. Ionic 9.0.5 can't do that: it tells pages apart by
 * their path alone, removes those in between, and takes a swipe back for a step forward.
 */
@Directive({ selector: 'ion-router-outlet[appPageSteps]' })
export class PageStepsDirective {
  private readonly location = inject(Location);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);
  private readonly stack = (inject(IonRouterOutlet) as unknown as { stackCtrl: Stack }).stackCtrl;

  /** The steps whose pages are kept. The last one is in front. */
  private steps: { readonly place: number; readonly page: Page }[] = [];
  /** The step to which the browser goes back or forward. Undefined when a new page is opened. */
  private restored: number | undefined;
  /** The page that appears under the finger during a swipe back. */
  private swipedTo: Page | undefined;

  constructor() {
    const { stack } = this;
    const { startBackTransition } = stack;
    // The same screen at another address is a page of its own. Only the root, which has no route, is always reused.
    inject(RouteReuseStrategy).shouldReuseRoute = ({ routeConfig }) => !routeConfig;
    stack.getExistingView = ({ component }) => this.find(component);
    stack.insertView = (page, direction) => this.follow(page, direction);
    stack.startBackTransition = () => {
      this.swipedTo = stack.views.at(-2);
      return startBackTransition.call(stack);
    };
    stack.pop = () => this.endSwipe();

    this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) {
        this.restored = (event.restoredState as StepState | null)?.ɵrouterPageId;
        if (this.restored !== undefined) this.navigation.setDirection(this.restored < this.place ? 'back' : 'forward');
      }
      if (event instanceof NavigationSkipped) {
        this.restored = undefined;
        // Otherwise Ionic would use the direction of this step for the next one.
        this.navigation.consumeTransition();
        // Both steps have the same address, but may have different pages.
        if (stack.activeView && this.notedPlace !== this.place) void stack.setActive(stack.activeView);
      }
    });
  }

  private get place(): number {
    return this.steps.at(-1)?.place ?? 0;
  }

  /** The step of the history at which the browser is. */
  private get notedPlace(): number {
    return (this.location.getState() as StepState | null)?.ɵrouterPageId ?? 0;
  }

  /** Whether a new page is wanted even if one is open at the same address. */
  private get opensAnew(): boolean {
    return this.router.currentNavigation()?.extras.onSameUrlNavigation === 'reload';
  }

  private find(component: ActivatedRoute['component']): Page | undefined {
    if (this.opensAnew) return undefined;
    const { restored, router } = this;
    const step = [...this.steps]
      .reverse()
      .find(({ place, page }) => (restored === undefined ? page.address === router.url : place === restored));
    if (step?.page.ref.componentType !== component) return undefined;
    step.page.ref.changeDetectorRef.reattach();
    return step.page;
  }

  /** Puts the page in front, and answers the pages that are kept. */
  private follow(page: Page, direction: string): Page[] {
    const { stack } = this;
    const isSwiped = stack.skipTransition && page === this.swipedTo;
    stack.skipTransition = isSwiped;
    this.swipedTo = undefined;
    if (isSwiped) tell(page, stack.activeView);

    if (stack.activeView) stack.activeView.url = '';
    stack.activeView = page;
    page.address = this.router.url;
    page.url = pathOf(page.address);

    const place = this.restored ?? this.notedPlace;
    const before = direction === 'root' ? [] : this.steps.filter((step) => step.place < place);
    const steps = [...before, { place, page }];
    const latestFirst = new Set(steps.map((step) => step.page).reverse());
    stack.views = [...latestFirst].slice(0, MOST_PAGES).reverse();
    this.steps = steps.filter((step) => stack.views.includes(step.page));
    return stack.views.slice();
  }

  private endSwipe(): Promise<boolean> {
    const uncovered = [...this.steps].reverse().find(({ page }) => page === this.swipedTo);
    if (uncovered) this.location.historyGo(uncovered.place - this.place);
    // Another page was opened during the swipe.
    else this.stack.skipTransition = false;
    return Promise.resolve(!!uncovered);
  }
}

/** Sends the events for leaving and entering a page after a swipe back: Ionic sends none. */
function tell(entering: Page, leaving: Page | undefined): void {
  queueMicrotask(() => {
    leaving?.element.dispatchEvent(new CustomEvent('ionViewWillLeave'));
    entering.element.dispatchEvent(new CustomEvent('ionViewWillEnter'));
    entering.element.dispatchEvent(new CustomEvent('ionViewDidEnter'));
    leaving?.element.dispatchEvent(new CustomEvent('ionViewDidLeave'));
  });
}
