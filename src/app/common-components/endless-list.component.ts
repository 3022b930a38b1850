import { NgTemplateOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  contentChild,
  DestroyRef,
  Directive,
  effect,
  inject,
  input,
  output,
  signal,
  TemplateRef,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import {
  IonButton,
  IonContent,
  IonModalToken,
  IonRefresher,
  IonRefresherContent,
  IonSpinner,
  RefresherCustomEvent,
} from '@ionic/angular';
import { fromEvent } from 'rxjs';

import { onReturn } from '../helpers/pages/on-visit';
import { ScrolledDirective } from '../helpers/pages/scrolled.directive';
import { ShownList } from '../services/lists/paged-list';
import { SharedService } from '../services/shared.service';
import { ChipRowComponent } from './chip-row.component';
import { EmptyStateComponent } from './empty-state.component';
import { ListStateComponent } from './list-state.component';
import { RowsInView, VirtualListComponent } from './virtual-list.component';

/** How one row of a feed looks: `<ng-template [appRowOf]="posts" let-post let-index="index">`. */
@Directive({ selector: 'ng-template[appRowOf]' })
export class RowOfDirective<Row> {
  readonly appRowOf = input.required<ShownList<Row>>();
  readonly template = inject<TemplateRef<{ $implicit: Row; index: number }>>(TemplateRef);

  static ngTemplateContextGuard<Row>(
    _directive: RowOfDirective<Row>,
    context: unknown,
  ): context is { $implicit: Row; index: number } {
    return !!context;
  }
}

/** Pixels that a member scrolls in one direction before the tabs are hidden or come back. */
const SLACK = 12;

/** More pixels than this from the top, the elements marked `over` appear. */
const TOP = 70;

/**
 * A page with an endless list, which can be pulled to refresh. Between the tags stand the row (`appRowOf`), an `app-chip-row`
 * that stays above the list, and elements marked `over`, which lie over the list once the member has scrolled down. An element
 * marked `placeholder` shows while the list loads, one marked `empty` when it has no rows. All else scrolls away with the list.
 */
@Component({
  selector: 'app-endless-list',
  imports: [
    EmptyStateComponent,
    IonButton,
    IonContent,
    IonRefresher,
    IonRefresherContent,
    IonSpinner,
    ListStateComponent,
    NgTemplateOutlet,
    ScrolledDirective,
    VirtualListComponent,
  ],
  templateUrl: './endless-list.component.html',
  styleUrl: './endless-list.component.scss',
  host: { '[class.with-chips]': '!!chips()' },
})
export class EndlessListComponent<Row> {
  readonly list = input.required<ShownList<Row>>();
  /** Without it an empty list shows a picture only. */
  readonly emptyText = input('');
  /** Stands with an arrow over a list that is being pulled. Without it, only the spinner shows once it refreshes. */
  readonly pullText = input('Pull to refresh');
  /** The next page is asked for when so many rows are left below the screen; unless given, at 80 % of the list. */
  readonly rowsLeft = input<number>();
  readonly rowHeight = input(400);
  /** Brings the first page up to date each time that the member comes back. */
  readonly renewsTop = input(false);
  readonly canRefresh = input(true);
  /** What a pull does, unless it just loads the list again. The spinner ends with it. */
  readonly refresh = input<() => Promise<unknown>>();
  readonly viewed = output<RowsInView>();

  private readonly shared = inject(SharedService);
  private readonly sheet = inject(IonModalToken, { optional: true });
  private readonly content = viewChild.required(IonContent);
  private readonly rows = viewChild(VirtualListComponent);
  protected readonly look = contentChild.required<RowOfDirective<Row>>(RowOfDirective);
  /** Stays above the list only if it stands directly between the tags; inside another element it scrolls away. */
  protected readonly chips = contentChild(ChipRowComponent, { descendants: false });

  protected readonly collapsed = toSignal(this.shared.onHeaderVisibilityChange, { initialValue: false });

  protected readonly isAway = signal(false);

  constructor() {
    this.collapseTabs(inject(DestroyRef));
    onReturn(() => {
      if (this.renewsTop()) void this.list().update();
    });
    effect(() => {
      if (this.list().replaced()) untracked(() => this.scrollToTop());
    });
    // Screens leave out rows that they can't draw. Where that leaves none, the next page is needed at once.
    effect(() => {
      const { rows, isLoading, isLoadingMore, failed, stopped, more } = this.list();
      if (!rows().length && !isLoading() && !isLoadingMore() && !failed() && !stopped()) void more();
    });
  }

  scrollToTop(): void {
    this.rows()?.scrollToTop();
  }

  protected async onPull(event: RefresherCustomEvent): Promise<void> {
    this.shared.pullToRefreshEvent = event;
    await (this.refresh() ?? this.list().reload)();
    await event.target.complete();
  }

  protected onViewed(view: RowsInView): void {
    const count = this.list().rows().length;
    const rowsLeft = this.rowsLeft() ?? Math.floor(count / 5);
    if (view.last >= count - 1 - rowsLeft) void this.list().more();
    this.viewed.emit(view);
  }

  /** The tabs go while the member scrolls down, and come back on the way up. */
  private collapseTabs(destroyRef: DestroyRef): void {
    /** Pixels scrolled since the direction has changed; less than 0 on the way up. */
    let way = 0;
    let last = { scrollTop: 0, scrollHeight: 0 };
    const follow = ({ scrollTop, scrollHeight, clientHeight }: HTMLElement) => {
      this.isAway.set(scrollTop > TOP);
      const step = scrollTop - last.scrollTop;
      // The list also moves when rows above turn out higher than guessed.
      const isFinger = step !== scrollHeight - last.scrollHeight;
      last = { scrollTop, scrollHeight };
      // Some phones bounce at the end of a list.
      const isWithin = scrollTop > 0 && scrollTop < scrollHeight - clientHeight - 1;
      if (isWithin && isFinger) way = Math.sign(step) === Math.sign(way) ? way + step : step;
      if (scrollTop <= 0) this.setCollapsed(false);
      else if (Math.abs(way) >= SLACK) this.setCollapsed(way > 0);
    };
    const listen = (scroller: HTMLElement) =>
      fromEvent(scroller, 'scroll', { passive: true })
        .pipe(takeUntilDestroyed(destroyRef))
        .subscribe(() => follow(scroller));
    afterNextRender(() => void this.content().getScrollElement().then(listen));
  }

  private setCollapsed(hide: boolean): void {
    // The tabs belong to the page below the sheet, so a list in a sheet leaves them alone.
    if (!this.sheet && hide !== this.collapsed()) this.shared.toggleHeaderVisibility(hide);
  }
}
