/*
 * Shows the default store's live sales and leads from each to its recording, schedule, comments,
 * sharing or live screen. Pages of posts load by the store's id and are converted row by row; a
 * computed filter then leaves only the live sales. Going on the air is left to `goingLive`, while
 * most other methods just pass a row's data to a screen, sheet or route.
 */
import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';
import { map } from 'rxjs';

import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { PostActions } from '../../common-components/post-card/post-actions';
import { PostKind, postKinds } from '../../common-components/post-card/post-kinds';
import { openSearch } from '../../components/bottom-sheets/search/search.component';
import { IconDirective } from '../../helpers/icon.directive';
import { readRelationalRow } from '../../helpers/read-relational-row';
import { ChannelType } from '../../models/channel.model';
import { PostType, RelationalPostRow } from '../../models/post.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { pagedList } from '../../services/lists/paged-list';
import { Screens } from '../../services/screens';
import { Sheets } from '../../services/sheets';
import { DefaultStore } from '../default-store';
import { StoreBandComponent } from '../store-band.component';
import { goingLive } from './go-live';

/**
 * `LiveSaleSchedule` is renamed so that its key in `shareable` equals the post type `LiveSale`, by
 * which `share` looks it up.
 */
const { Event, Image, Jobs, LiveSaleSchedule: LiveSale, Video } = postKinds;
/** A post of another kind has no link. */
const shareable: Partial<Record<PostType, PostKind>> = { Event, Image, Jobs, LiveSale, Video };

/** The live sales of the default store, on the air, announced and recorded. */
@Component({
  selector: 'app-merchant-sessions-list',
  imports: [
    DateTextPipe,
    EndlessListComponent,
    IconDirective,
    IonContent,
    PlaceholderRowsComponent,
    RowOfDirective,
    StoreBandComponent,
  ],
  templateUrl: './merchant-sessions-list.component.html',
  styleUrl: './merchant-sessions-list.component.scss',
})
export class MerchantSessionsListComponent {
  private readonly actions = inject(PostActions);
  private readonly api = inject(ApiService);
  private readonly router = inject(Router);
  private readonly screens = inject(Screens);
  private readonly sheets = inject(Sheets);

  /**
   * Created in a field initializer because `goingLive` injects its services.
   */
  readonly goingLive = goingLive();

  protected readonly defaultStore = inject(DefaultStore);
  /**
   * Must stay above `sessions`, which copies its members on construction. Apart from `rows`, those
   * members still describe the unfiltered posts, so a loaded page may add few live sales or none.
   * A reply without data counts as an empty page.
   */
  private readonly posts = pagedList(
    () => this.defaultStore.current()?.id,
    (storeID, page) =>
      this.api
        .GetPostByChannelID(storeID, page)
        .pipe(map((reply) => ({ ...reply, data: (reply.data ?? []).map((row) => readRelationalRow(row)) }))),
    { key: ({ id }) => id },
  );
  /** Only the live sales: the back end also lists the store's other posts. */
  protected readonly sessions = { ...this.posts, rows: computed(() => this.posts.rows().filter(isLiveSale)) };

  protected viewLiveSchedule(post: RelationalPostRow): void {
    // A sale with a recording opens that; one without opens its schedule.
    if (post.liveSessionVideo) this.screens.recordedSale(post, 'sessions');
    else this.screens.liveSchedule(post.id, 1);
  }

  openCommentsSheet(post: RelationalPostRow): void {
    // A row without `postmodel` opens nothing. The row's own id replaces the one in `postmodel`,
    // as text: 12 becomes "12".
    if (post.postmodel)
      void this.actions.openCommentsSheet({ ...post.postmodel, id: String(post.id) }, { isSql: true });
  }

  openSearchSheet(): void {
    void openSearch(this.sheets, 'store');
  }

  playVideo({ id, video }: RelationalPostRow): void {
    // A row without a video still opens the screen, with an undefined address.
    this.screens.video(id, video?.url);
  }

  gotoStoreHome(): void {
    void this.router.navigate(['/home-merchant-area'], { queryParams: { _communityTypeID: ChannelType.store } });
  }

  goLiveDetail(
    liveSessionID: string,
    community_name: string,
    community_logo: string,
    community_id: number,
    communitytypeid: ChannelType,
    id: number,
  ): void {
    // The type only picks the route and is not passed on: 2 leads to the store's watch page, 1 to
    // the community's.
    const path = communitytypeid === ChannelType.store ? '/merchant-live-sale-watch' : '/live-community';
    const queryParams = { liveSessionID, community_name, community_logo, community_id, id };
    void this.router.navigate([path], { queryParams });
  }

  protected share({ id, postmodel, ...row }: RelationalPostRow): void {
    // Undefined without a `postmodel` or for a type missing from `shareable`; then nothing is
    // shared.
    const kind = postmodel && shareable[postmodel.postType];
    // Fields of the row win over those of `postmodel`, except `liveSale`, which is set again from
    // `postmodel` after the spread.
    if (kind) void this.actions.share({ ...postmodel, ...row, liveSale: postmodel.liveSale, id: String(id) }, kind);
  }
}

/**
 * Needs both the type and the sale's data. As a `const` below the class it can't be used while the
 * module is loading; the computed rows read it only later.
 */
const isLiveSale = ({ postmodel }: RelationalPostRow) => !!postmodel?.liveSale && postmodel.postType === 'LiveSale';
