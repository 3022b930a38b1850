/*
 * Puts three fixed sections above an endless list of posts. The object from market() supplies the
 * categories, the posts and the loading, and is handed on to the sections and to the empty state.
 * From its posts the component derives a narrower list, without the kinds that already stand at
 * the top, and the template uses that list both for the scrolling and for typing the row template.
 */
import { Component, computed } from '@angular/core';

import { EndlessListComponent, RowOfDirective } from '../../../common-components/endless-list.component';
import { TimelineCardComponent } from '../../../common-components/timeline-card.component';
import { PostType } from '../../../models/post.model';
import { CategoryTilesComponent } from './category-tiles.component';
import { market } from './market';
import { MarketEmptyComponent } from './market-empty.component';
import { MarketPlaceholderComponent } from './market-placeholder.component';
import { MarketSectionComponent } from './market-section.component';

/**
 * Drawn in this order. The same array filters the rows below, so a kind added here moves out of
 * the posts and up to the top.
 */
const sections: readonly PostType[] = ['Categories', 'MarketLive', 'TopStores'];

/** An earlier form of the marketplace's home, whose sections always stand above the posts. No address leads to it. */
@Component({
  selector: 'app-marketplace',
  imports: [
    CategoryTilesComponent,
    EndlessListComponent,
    MarketEmptyComponent,
    MarketSectionComponent,
    MarketPlaceholderComponent,
    RowOfDirective,
    TimelineCardComponent,
  ],
  template: `
    <app-endless-list pullText="" [list]="posts" [refresh]="market.loadData">
      <app-category-tiles over compact [categories]="market.categories.main()" />
      <div>
        @for (section of sections; track section) {
          <app-market-section [kind]="section" [page]="1" [market]="market" />
        }
      </div>
      <app-market-placeholder placeholder [isFirst]="market.isinitialLoad()" />
      <app-market-empty empty [market]="market" />
      <ng-template [appRowOf]="posts" let-post let-index="index">
        <app-market-section [kind]="post.postType" [page]="market.pageOf(index)" [market]="market" />
        <app-timeline-card [post]="post" />
      </ng-template>
    </app-endless-list>
  `,
})
export class MarketplaceComponent {
  protected readonly market = market();
  protected readonly sections = sections;
  /**
   * A shallow copy of the list in which rows alone is replaced. Being computed, it follows the
   * original rows as pages arrive: a 'TopStores' row is dropped, the rest keep their order.
   */
  protected readonly posts = {
    ...this.market.posts,
    rows: computed(() => this.market.posts.rows().filter(({ postType }) => !sections.includes(postType))),
  };
}
