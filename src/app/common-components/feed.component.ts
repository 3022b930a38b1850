import { NgTemplateOutlet } from '@angular/common';
import { Component, contentChild, Directive, inject, input, output, TemplateRef, viewChild } from '@angular/core';
import {
  IonButton,
  IonContent,
  IonModalToken,
  IonRefresher,
  IonRefresherContent,
  IonSpinner,
  RefresherCustomEvent,
} from '@ionic/angular';

import { PagedList } from '../helpers/paged-list';
import { SharedService } from '../services/shared.service';
import { EmptyStateComponent } from './empty-state.component';
import { ListStateComponent } from './list-state.component';
import { RowsInView, VirtualListComponent } from './virtual-list.component';

/** How one row of a feed looks: `<ng-template [appRowOf]="posts" let-post let-index="index">`. */
@Directive({ selector: 'ng-template[appRowOf]' })
export class RowOfDirective<Row> {
  readonly appRowOf = input.required<PagedList<Row>>();
  readonly template = inject<TemplateRef<{ $implicit: Row; index: number }>>(TemplateRef);

  static ngTemplateContextGuard<Row>(
    _directive: RowOfDirective<Row>,
    context: unknown,
  ): context is { $implicit: Row; index: number } {
    return !!context;
  }
}

/** Pixels that a finger moves before the tabs follow. */
const SLACK = 12;

/**
 * A page with an endless list, which is pulled to refresh. Between the tags stand the row, what is above the list, and what
 * shows instead of it: marked as `placeholder` while it loads, as `empty` when there is nothing.
 */
@Component({
  selector: 'app-feed',
  imports: [
    EmptyStateComponent,
    IonButton,
    IonContent,
    IonRefresher,
    IonRefresherContent,
    IonSpinner,
    ListStateComponent,
    NgTemplateOutlet,
    VirtualListComponent,
  ],
  templateUrl: './feed.component.html',
  styleUrl: './feed.component.scss',
})
export class FeedComponent<Row> {
  readonly list = input.required<PagedList<Row>>();
  readonly emptyText = input('');
  /** The next page is asked for when so many rows are left below the screen; unless given, at 80 % of the list. */
  readonly rowsLeft = input<number>();
  readonly rowHeight = input(400);
  readonly canRefresh = input(true);
  /** Does more than load the list again. */
  readonly refresh = input<() => Promise<unknown>>();
  readonly viewed = output<RowsInView>();

  private readonly shared = inject(SharedService);
  private readonly sheet = inject(IonModalToken, { optional: true });
  private readonly content = viewChild.required(IonContent);
  private readonly rows = viewChild(VirtualListComponent);
  protected readonly look = contentChild.required<RowOfDirective<Row>>(RowOfDirective);

  /** Where the finger has turned last. */
  private turn = { offset: 0, hide: false };

  scrollToTop(): Promise<void> {
    return this.content().scrollToTop();
  }

  protected async onScroll(offset: number): Promise<void> {
    // The tabs are those of the page below.
    if (this.sheet) return;
    const direction = this.rows()?.direction();
    if (offset > 0 && !direction) return;
    const hide = offset > 0 && direction === 'forward';
    if (hide !== this.turn.hide && offset > 0 && Math.abs(offset - this.turn.offset) < SLACK) return;
    const { scrollHeight, clientHeight } = await this.content().getScrollElement();
    // Some phones bounce at the end of a list.
    if (!hide && offset > 0 && offset >= scrollHeight - clientHeight - 1) return;
    if (hide !== this.turn.hide) this.shared.toggleHeaderVisibility(hide);
    this.turn = { offset, hide };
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
}
