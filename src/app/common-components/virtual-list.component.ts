import { NgTemplateOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  contentChild,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  output,
  signal,
  TemplateRef,
  untracked,
  viewChildren,
} from '@angular/core';
import { IonContent } from '@ionic/angular';
import { injectVirtualizer, measureElement, observeElementOffset, observeElementRect } from '@tanstack/angular-virtual';

/** The indexes of the first and the last row in sight. */
export interface RowsInView {
  readonly first: number;
  readonly last: number;
}

/**
 * Rows of any height, of which only those near the screen exist: `<ng-template let-row>` draws one, and is drawn anew when
 * the row comes back. It stands in an `ion-content`, which scrolls.
 */
@Component({
  selector: 'app-virtual-list',
  imports: [NgTemplateOutlet],
  template: `
    <div class="all" [style.height.px]="virtualizer.getTotalSize()">
      @for (item of virtualizer.getVirtualItems(); track item.key) {
        <div #element class="row" [attr.data-index]="item.index" [style.top.px]="item.start - margin()">
          <ng-container
            [ngTemplateOutlet]="row()"
            [ngTemplateOutletContext]="{ $implicit: rows()[item.index], index: item.index }"
          />
        </div>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    .all {
      position: relative;
    }

    // Nothing in a row changes the layout of the others.
    .row {
      position: absolute;
      width: 100%;
      contain: layout style;
    }
  `,
})
export class VirtualListComponent<Row> {
  readonly rows = input.required<readonly Row[]>();
  readonly keyOf = input<(row: Row, index: number) => string | number>((_, index) => index);
  /** Pixels, a guess until a row has been drawn. */
  readonly rowHeight = input(400);
  /** The rows in sight have changed, also because the list was replaced or has grown. */
  readonly viewed = output<RowsInView>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly row = contentChild.required<TemplateRef<{ $implicit: Row; index: number }>>(TemplateRef);
  private readonly elements = viewChildren<ElementRef<HTMLElement>>('element');
  private readonly scroller = signal<HTMLElement | undefined>(undefined);
  /** False until the page around the list is found. */
  readonly canScroll = computed(() => !!this.scroller());
  /** Pixels from the top of the page to the list. */
  protected readonly margin = signal(0);

  private readonly drawn = new WeakSet<HTMLElement>();

  protected readonly virtualizer = injectVirtualizer<HTMLElement, HTMLElement>(() => ({
    scrollElement: this.scroller(),
    // A page that another one covers has no size and the scroll position 0. With these, TanStack Virtual 3.19 would draw other
    // rows or none, and what the member has done in the rows would be lost. So both are ignored.
    observeElementRect: (list, tell) => observeElementRect(list, (size) => size.height && tell(size)),
    observeElementOffset: (list, tell) =>
      observeElementOffset(list, (offset, isScrolling) =>
        tell(this.isCovered() ? (list.scrollOffset ?? 0) : offset, isScrolling),
      ),
    count: this.rows().length,
    estimateSize: () => this.rowHeight(),
    overscan: 3,
    scrollMargin: this.margin(),
    // When rows come or go above, those in sight stay where they are; at the top the new ones show.
    anchorTo: this.scroller()?.scrollTop ? 'end' : 'start',
    getItemKey: (index) => {
      const row = this.rows()[index];
      return row === undefined ? index : this.keyOf()(row, index);
    },
    measureElement: (element, entry, virtualizer) => {
      const size = measureElement(element, entry, virtualizer);
      if (size) this.drawn.add(element);
      // A row measures 0 while it still loads what it shows, and while another page covers it. Then it keeps its last height.
      const isEmpty = this.drawn.has(element) && !this.isCovered();
      if (size || isEmpty) return size;
      const key = virtualizer.options.getItemKey(virtualizer.indexFromElement(element));
      return virtualizer.itemSizeCache.get(key) ?? 0;
    },
  }));

  constructor() {
    this.watchMargin(inject(IonContent), inject(DestroyRef));
    effect(() => {
      const elements = this.elements();
      // Runs when the elements have changed, not when the rows have: until then, the elements still have the old indexes, and
      // their heights would go to other rows.
      untracked(() => elements.forEach(({ nativeElement }) => this.virtualizer.measureElement(nativeElement)));
    });
    effect(() => {
      const range = this.virtualizer.range();
      if (range && this.rows().length) this.viewed.emit({ first: range.startIndex, last: range.endIndex });
    });
  }

  /** Through the virtualizer: it would undo a jump that it doesn't know of. */
  scrollToTop(): void {
    this.virtualizer.scrollToOffset(0);
  }

  scrollToEnd(): void {
    this.virtualizer.scrollToIndex(this.rows().length - 1, { align: 'end' });
  }

  private isCovered(): boolean {
    return !this.host.offsetParent;
  }

  /** Pictures above the list change its place when they come. */
  private watchMargin(content: IonContent, destroyRef: DestroyRef): void {
    const page = (content as unknown as { el: HTMLElement }).el;
    const follow = (scroller: HTMLElement) => {
      const measure = () => {
        const { top, width } = this.host.getBoundingClientRect();
        if (width) this.margin.set(Math.round(top - scroller.getBoundingClientRect().top + scroller.scrollTop));
      };
      const observer = new ResizeObserver(measure);
      for (const part of page.children) observer.observe(part);
      destroyRef.onDestroy(() => observer.disconnect());
      measure();
      this.scroller.set(scroller);
    };
    afterNextRender(() => void content.getScrollElement().then(follow));
  }
}
