/*
 * Shows one section among the rows of the marketplace, chosen by the type of the post in that row.
 * It loads nothing in its own class: the lists come from the `Market` that the page hands in, so a
 * section that is drawn again finds them as they were. Opening a live session goes through
 * `Screens`.
 */
import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';

import { LiveTileComponent } from '../../../common-components/live-tile.component';
import { PlaceholderTilesComponent } from '../../../common-components/placeholder-tiles.component';
import { BestSellingProductTimelineComponent } from '../../../common-components/product-cards/best-selling-product-timeline.component';
import { RandomProductTimelineComponent } from '../../../common-components/product-cards/random-product-timeline.component';
import { TimelineSectionComponent } from '../../../common-components/timeline-section.component';
import { LiveSessionModel } from '../../../models/live-session.model';
import { PostType } from '../../../models/post.model';
import { DateTextPipe } from '../../../pipes/date-text.pipe';
import { Screens } from '../../../services/screens';
import { CategoryTilesComponent } from './category-tiles.component';
import { Market } from './market';
import { PromotionTileComponent } from './promotion-tile.component';
import { StoreTileComponent } from './store-tile.component';

/** What the marketplace shows beside posts: categories, live sales, stores and products. */
@Component({
  selector: 'app-market-section',
  imports: [
    BestSellingProductTimelineComponent,
    CategoryTilesComponent,
    DateTextPipe,
    LiveTileComponent,
    PlaceholderTilesComponent,
    PromotionTileComponent,
    RandomProductTimelineComponent,
    RouterLink,
    StoreTileComponent,
    TimelineSectionComponent,
  ],
  templateUrl: './market-section.component.html',
  styles: `
    // Titles are longer than the names of stores.
    .coming > * {
      --lines: 2;
    }
  `,
})
export class MarketSectionComponent {
  /**
   * The row passes its post's type here, also for ordinary posts, which `app-timeline-card` gets
   * as well.
   */
  readonly kind = input.required<PostType>();
  /** The page of the timeline, by which products take turns. */
  readonly page = input.required<number>();
  /**
   * The same object for every row, so a change to its lists or filter reaches all sections.
   */
  readonly market = input.required<Market>();

  protected readonly screens = inject(Screens);

  protected watchNow(session: LiveSessionModel): void {
    // `noOfViews` was made once, when the market was built, so each session opened from here is
    // given the same one.
    this.screens.session(session, { views: this.market().noOfViews, page: 'hometimeline' });
  }
}
