/*
 * Builds the page of a store from three sources: the paged posts, the best-selling products and
 * the new products. The opened channel decides what is loaded: its id, its type and whether it is
 * blocked feed the lists. The posts also hold markers that say where the two rows of products
 * stand, so the rows are filtered by what the product lists contain before all three are joined
 * into one state for the template.
 */
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonButton } from '@ionic/angular';

import { ChannelPageComponent } from '../../common-components/channels/channel-page.component';
import { openedChannel } from '../../common-components/channels/opened-channel';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { TimelineCardComponent } from '../../common-components/timeline-card.component';
import { TimelineSectionComponent } from '../../common-components/timeline-section.component';
import { IconDirective } from '../../helpers/icon.directive';
import { ChannelType } from '../../models/channel.model';
import { PostModel } from '../../models/post.model';
import { NumberTextPipe } from '../../pipes/number-text.pipe';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { postList } from '../../services/lists/post-list';
import { together } from '../../services/lists/together';
import { StoreProductComponent } from './store-product.component';
import { StoreRatingComponent } from './store-rating.component';

/** The page of a store: its products among its live sales and posts. */
@Component({
  selector: 'app-store-home',
  imports: [
    ChannelPageComponent,
    EmptyStateComponent,
    EndlessListComponent,
    IconDirective,
    IonButton,
    NumberTextPipe,
    PlaceholderPostsComponent,
    RouterLink,
    RowOfDirective,
    StoreProductComponent,
    StoreRatingComponent,
    TimelineCardComponent,
    TimelineSectionComponent,
  ],
  templateUrl: './store-home.component.html',
  styleUrl: './store-home.component.scss',
})
export class StoreHomeComponent {
  /**
   * Declared above the other fields because openedChannel gets the component itself while those
   * are being set up.
   */
  readonly channelID = input<string>();
  readonly customIdentifier = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly opened = openedChannel(this, ChannelType.store);
  /**
   * A blocked channel yields undefined in place of its type, so there is no type to ask posts for.
   * The type is handed on to the request, so this list isn't tied to stores as the product lists
   * are.
   */
  private readonly posts = postList(
    () => (this.opened.isBlocked() ? undefined : this.opened.type()),
    (type, page) => this.api.GetStorePostsByType(this.opened.id(), 'All', this.authentication.memberID, type, page),
  );
  /** Only stores have products. */
  private readonly storeID = computed(() => {
    // Undefined for a channel of another type and for a blocked store. Both product lists take
    // their key from here, so they follow the same condition.
    const { id, isBlocked, type } = this.opened;
    return type() === ChannelType.store && !isBlocked() ? id() : undefined;
  });
  protected readonly bestsellingproducts = loadedList(this.storeID, (id) =>
    this.api.GetBestSellingProductsByCommunityID(id),
  );
  protected readonly newatstoreproducts = loadedList(this.storeID, (id) => this.api.GetNewAtStore(id));

  /** The places of the two rows of products come from the back end, also when there are none. */
  protected readonly shown = together(
    { ...this.posts, rows: computed(() => this.posts.rows().filter((row) => this.isDrawn(row))) },
    this.bestsellingproducts,
    this.newatstoreproducts,
  );
  protected readonly nothing =
    "Seems this is a new store and they haven't added anything yet. You can find more items in Marketplace.";

  /**
   * Decides whether a row of the posts has something to show. It runs inside the computed rows, so
   * a marker that was left out comes in once its products have arrived.
   */
  private isDrawn({ postType, text }: PostModel): boolean {
    // This post is only a marker for the place of the row: with no best sellers it is dropped, so
    // that no empty row is drawn.
    if (postType === 'BestSellingProduct') return !!this.bestsellingproducts.rows().length;
    if (postType === 'NewAtStore') return !!this.newatstoreproducts.rows().length;
    // Types that aren't named here are left out rather than drawn wrongly. A text needs words: a
    // 'Text' post with an empty text is dropped, while an 'Image' without text stays.
    return ['MoreProduct', 'LiveSale', 'Image'].includes(postType) || (postType === 'Text' && !!text);
  }
}
