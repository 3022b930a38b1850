/*
 * Joins the marketplace's posts, sections, categories and stores into one screen, whose layout is
 * in the HTML template. The data and its loading come from market(), which the template reads
 * directly; the class itself adds just the way into the search sheet.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { ChipRowComponent } from '../../../common-components/chip-row.component';
import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { FeedComponent, RowOfDirective } from '../../../common-components/feed.component';
import { PlaceholderPostsComponent } from '../../../common-components/placeholder-posts.component';
import { TimelineCardComponent } from '../../../common-components/timeline-card.component';
import { Sheets } from '../../../services/sheets';
import { openSearch } from '../../bottom-sheets/search/search.component';
import { CategoryTilesComponent } from '../category-tiles.component';
import { market } from './market';
import { MarketSectionComponent } from './market-section.component';
import { StoreTileComponent } from './store-tile.component';

/** The first screen of the marketplace: what stores post and, among it, sections in the order of the back end. */
@Component({
  selector: 'app-marketplace-new',
  imports: [
    CategoryTilesComponent,
    ChipRowComponent,
    EmptyStateComponent,
    FeedComponent,
    IonButton,
    MarketSectionComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
    StoreTileComponent,
    TimelineCardComponent,
  ],
  templateUrl: './marketplace-new.component.html',
  styleUrl: './marketplace-new.component.scss',
})
export class MarketplaceNewComponent {
  private readonly sheets = inject(Sheets);

  /**
   * Called in a field initializer, which Angular runs in an injection context. Moved into an event
   * handler, a function that injects services would throw.
   */
  protected readonly market = market();

  protected openSearchSheet(): void {
    // The sheet is opened for 'store'. Its promise is dropped on purpose, since nothing here
    // depends on how the search ends.
    void openSearch(this.sheets, 'store');
  }
}
