/*
 * Puts the marketplace's home together around one endless list. The page creates the `market` and
 * passes it, or parts of it, down. A chip calls `setFilter`, which changes the timeline and with
 * it the rows; a pull calls `loadData`. Each row draws a section and a card from the same post,
 * and its index gives the section its page. The category tiles lead to the catalogue and don't
 * narrow this list.
 */
import { Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';

import { ChipRowComponent } from '../../../common-components/chip-row.component';
import { EndlessListComponent, RowOfDirective } from '../../../common-components/endless-list.component';
import { TimelineCardComponent } from '../../../common-components/timeline-card.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { AuthenticationService } from '../../../services/authentication.service';
import { CategoryTilesComponent } from './category-tiles.component';
import { market } from './market';
import { MarketEmptyComponent } from './market-empty.component';
import { MarketPlaceholderComponent } from './market-placeholder.component';
import { MarketSectionComponent } from './market-section.component';

/** The first screen of the marketplace: what stores post and, among it, sections in the order of the back end. */
@Component({
  selector: 'app-marketplace-new',
  imports: [
    CategoryTilesComponent,
    ChipRowComponent,
    EndlessListComponent,
    IconDirective,
    MarketEmptyComponent,
    MarketSectionComponent,
    MarketPlaceholderComponent,
    RowOfDirective,
    RouterLink,
    TimelineCardComponent,
  ],
  template: `
    <app-endless-list pullText="" [list]="market.posts" [rowsLeft]="4" [refresh]="market.loadData">
      <app-category-tiles over compact [categories]="market.categories.main()" />
      @if (isMerchant()) {
        <a class="my-store to-edge" routerLink="/home-merchant-area" [queryParams]="{ _communityTypeID: 2 }">
          <ion-icon name="storefront" /> My Store <ion-icon name="chevron-right" />
        </a>
      }
      <div class="filters">
        <app-chip-row
          aria-label="Kinds of posts"
          [chips]="market.filters()"
          [chosen]="market.filter().value"
          (choose)="market.setFilter($event)"
        />
      </div>
      <app-market-placeholder placeholder [isFirst]="market.isinitialLoad()" />
      <app-market-empty empty [market]="market" />
      <ng-template [appRowOf]="market.posts" let-post let-index="index">
        <app-market-section [kind]="post.postType" [page]="market.pageOf(index)" [market]="market" />
        <app-timeline-card [post]="post" />
      </ng-template>
    </app-endless-list>
  `,
  styles: `
    .my-store {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      min-height: var(--target);
      padding: 0 var(--space-4);
      color: var(--color-accent);
      font-weight: 600;
      text-decoration: none;

      :last-child {
        margin-inline-start: auto;
      }
    }

    .my-store,
    .filters {
      position: relative;

      // From edge to edge, also where the page is wider than its list.
      &::before {
        position: absolute;
        inset: 0 -100vw;
        z-index: -1;
        background: var(--color-surface);
        border-bottom: 1px solid var(--color-line);
        content: '';
      }
    }
  `,
})
export class MarketplaceNewComponent {
  private readonly authentication = inject(AuthenticationService);

  /**
   * The call means the imported function, not this field, which would need `this`. Being a field
   * initializer, it runs where `inject` is allowed. The page owns the result, so the lists last as
   * long as the page, while rows may come and go.
   */
  protected readonly market = market();
  /**
   * One active store is enough: channels with `isActive` false and true give true. With inactive
   * ones only, or an empty list, it is false, and without a user, organization or channel list it
   * is undefined. The template treats both alike and leaves out the "My Store" link. As it is
   * computed from `currentUserValue`, it follows the signals read there.
   */
  protected readonly isMerchant = computed(() =>
    this.authentication.currentUserValue?.organizationInfo?.storeChannels?.some(({ isActive }) => isActive),
  );
}
