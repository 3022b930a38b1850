import { Location } from '@angular/common';
import { Directive, inject, Type } from '@angular/core';
import { ActivatedRoute, NavigationSkipped, NavigationStart, Router, RouteReuseStrategy } from '@angular/router';
import { IonRouterOutlet, NavController } from '@ionic/angular';

import { pathOf } from './path-of';

/** Pages that are kept. A step back to one that is gone makes it anew. */
const MOST_PAGES = 12;

/** What Angular 22.3.4 notes with each step in the browser's history: its place there. */
interface StepState {
  readonly ɵrouterPageId?: number;
}

interface Page {
  readonly element: HTMLElement;
  readonly ref: { readonly changeDetectorRef: { reattach(): void }; readonly componentType: Type<unknown> };
  /** Its path, while it is in front: Ionic hides all others. */
  url: string;
  address?: string;
}

/** The part of Ionic 9.0.5 that keeps the pages. */
interface Stack {
  /** The one in front is the last. */
  views: Page[];
  activeView?: Page;
  /** A finger has brought in the next page already. */
  skipTransition: boolean;
  getExistingView: (route: ActivatedRoute) => Page | undefined;
  insertView: (page: Page, direction: string) => Page[];
  pop: () => Promise<boolean>;
  setActive: (page: Page) => Promise<unknown>;
  startBackTransition: () => Promise<unknown>;
}

/**
 * Pages follow the browser's history. A step back finds the page of that step as it was left; a step forward brings up the one
 * that is open at the same address, or makes a new one, and those in between stay. Ionic 9.0.5 knows pages by their path alone,
 * drops those in between when one is opened again, and takes a swipe back for a step forward.
 */
@Directive({ selector: 'ion-router-outlet[appPageSteps]' })
export class PageStepsDirective {
  private readonly location = inject(Location);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);
  private readonly stack = (inject(IonRouterOutlet) as unknown as { stackCtrl: Stack }).stackCtrl;

  /** Those whose pages are kept, up to the one in front. */
  private steps: { readonly place: number; readonly page: Page }[] = [];
  /** The place to which the browser leads back or forth. */
  private restored: number | undefined;
  /** What a finger uncovers. */
  private swipedTo: Page | undefined;

  constructor() {
    const { stack } = this;
    const { startBackTransition } = stack;
    // Another address of the screen that is open is a page of its own. Only the root, which has no route, always stays.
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
        // Ionic would keep its direction for the next one.
        this.navigation.consumeTransition();
        // The page stands at both steps.
        if (stack.activeView && this.notedPlace !== this.place) void stack.setActive(stack.activeView);
      }
    });
  }

  private get place(): number {
    return this.steps.at(-1)?.place ?? 0;
  }

  /** Where the browser is. */
  private get notedPlace(): number {
    return (this.location.getState() as StepState | null)?.ɵrouterPageId ?? 0;
  }

  /** A new page is asked for, also where one is open at the same address. */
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

  /** Answers the pages that stay. */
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
    // Something else has been opened meanwhile.
    else this.stack.skipTransition = false;
    return Promise.resolve(!!uncovered);
  }
}

/** Pages hear of a swipe back here, once the step is done. */
function tell(entering: Page, leaving: Page | undefined): void {
  queueMicrotask(() => {
    leaving?.element.dispatchEvent(new CustomEvent('ionViewWillLeave'));
    entering.element.dispatchEvent(new CustomEvent('ionViewWillEnter'));
    entering.element.dispatchEvent(new CustomEvent('ionViewDidEnter'));
    leaving?.element.dispatchEvent(new CustomEvent('ionViewDidLeave'));
  });
}
