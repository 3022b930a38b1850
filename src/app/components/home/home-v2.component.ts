/*
 * Builds the home screen around one signal, the chosen chip: postList loads timeline pages for it,
 * and isDrawn then decides which of the loaded rows are shown. Live sessions, trending posts, a
 * pinned post and the banners come from requests of their own. The end of the timeline's first
 * load releases the request for trending posts and starts the wait before a voucher is announced.
 * loadData renews the timeline first and the trending posts after it.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonSkeletonText } from '@ionic/angular';
import { Observable } from 'rxjs';

import { environment } from '../../../environments/environment';
import { ChipRowComponent } from '../../common-components/chip-row.component';
import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { LiveTileComponent } from '../../common-components/live-tile.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { PlaceholderTilesComponent } from '../../common-components/placeholder-tiles.component';
import { BestSellingProductTimelineComponent } from '../../common-components/product-cards/best-selling-product-timeline.component';
import { RandomProductTimelineComponent } from '../../common-components/product-cards/random-product-timeline.component';
import { TimelineCardComponent } from '../../common-components/timeline-card.component';
import { TimelineSectionComponent } from '../../common-components/timeline-section.component';
import { TrendingCardComponent } from '../../common-components/trending-card/trending-card.component';
import { sessionBadge, sessionPicture } from '../../helpers/live/session-look';
import { noSwipeBack } from '../../helpers/pages/no-swipe-back';
import { someViews } from '../../helpers/posts/some-views';
import { all, chips } from '../../helpers/posts/timeline-chips';
import { LiveSessionModel } from '../../models/live-session.model';
import { PostModel } from '../../models/post.model';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Links } from '../../services/links';
import { oneRow } from '../../services/lists/loaded-list';
import { eachChoice } from '../../services/lists/paged-list';
import { postList } from '../../services/lists/post-list';
import { sessionList } from '../../services/lists/session-list';
import { isFirstLoad } from '../../services/lists/together';
import { Screens } from '../../services/screens';
import { FindChannelsComponent } from '../bottom-sheets/search/find-channels.component';
import { BannerAreaComponent } from './banner-area.component';
import { homeBanners } from './home-banners';
import { isDrawn } from './home-entries';
import { homeNotices } from './home-notices';
import { PollCardComponent } from './poll-card.component';

/**
 * Both the request for a page and pageOf use this number, so the two stay in step when it changes.
 */
const PAGE_SIZE = 10;

/** The member's first screen: posts of all channels and, among them, sections in the order of the back end. */
@Component({
  selector: 'app-home-v2',
  imports: [
    BannerAreaComponent,
    BestSellingProductTimelineComponent,
    ChipRowComponent,
    EndlessListComponent,
    FindChannelsComponent,
    IonSkeletonText,
    LiveTileComponent,
    NgTemplateOutlet,
    PlaceholderPostsComponent,
    PlaceholderTilesComponent,
    PollCardComponent,
    RandomProductTimelineComponent,
    RouterLink,
    RowOfDirective,
    TimelineCardComponent,
    TimelineSectionComponent,
    TrendingCardComponent,
  ],
  templateUrl: './home-v2.component.html',
  styleUrl: './home-v2.component.scss',
})
export class HomeV2Component {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  /**
   * homeNotices calls inject, so it has to run while the component is being created, as here in a
   * field.
   */
  private readonly notices = homeNotices();
  private readonly screens = inject(Screens);
  protected readonly links = inject(Links);
  protected readonly sessionPicture = sessionPicture;
  protected readonly sessionBadge = sessionBadge;

  protected readonly chips = chips;
  protected readonly chip = signal(all, eachChoice);
  /**
   * Compared by identity, as in isDrawn: a copy of the All chip would count as narrowed.
   */
  protected readonly isNarrowed = computed(() => this.chip() !== all);

  private readonly timeline = postList(this.chip, (chip, page) => this.getTimeLinepagination(chip, page));
  /**
   * Replaces only the rows and keeps the other members of the timeline. The filter passes each
   * row's index in the unfiltered list, on which the Trending rule depends. With a Video, a
   * LiveSale without a session and a Trending entry, the LiveSale drops out, yet the Trending
   * entry still has place 2 and is drawn.
   */
  protected readonly posts = {
    ...this.timeline,
    rows: computed(() => this.timeline.rows().filter((post, place) => isDrawn(this.chip(), post, place))),
  };
  protected readonly isinitialLoad = isFirstLoad(this.timeline);

  protected readonly banners = homeBanners();
  protected readonly liveSessions = sessionList(
    () => this.authentication.memberID,
    (id) => this.api.GetLiveTimeLine(id, 0, 'All', 0),
  );
  /**
   * The first running session of type 3, or undefined when there is none.
   */
  protected readonly liveGameShow = computed(() =>
    this.liveSessions.rows().find(({ mode, session_type_id }) => mode === 'Live' && session_type_id === 3),
  );
  /** Asked for after the first posts, which they would hold up. */
  protected readonly trending_posts = postList(
    () => !this.isinitialLoad() || undefined,
    () => {
      // The source above is undefined during the first load and true afterwards. Member and region
      // are read when the request is made, not when the list is set up.
      const { memberID, regionID } = this.authentication;
      return this.api.GetTrendingByTypeV2('All', memberID, regionID);
    },
  );
  /** A timeline of one post. */
  protected readonly pinned = postList(
    () => environment.pinnedPostId,
    (id) => this.api.GetPostDetailByMemberID(id, this.authentication.memberID).pipe(oneRow()),
  );
  /**
   * A pinned post of another kind, or one without a picture, gives undefined. The single image is
   * looked at first, and images only when it is null or undefined.
   */
  protected readonly pinPostModel = computed(() =>
    this.pinned.rows().find(({ postType, image, images }) => postType === 'Image' && (image ?? images)),
  );

  /**
   * Taken once, so every session opened from this screen gets the same value, while quizVisit in
   * watchNow is worked out anew at each opening.
   */
  private readonly noOfViews = someViews();

  constructor() {
    noSwipeBack();
    void this.notices.updateDeviceInfo();
    this.notices.updateIsAppInstalled();
    // Passes the signal itself, not its value, because announceVoucher asks it again each second.
    this.notices.announceVoucher(this.isinitialLoad);
  }

  /**
   * An arrow function keeps its this when it is handed over as a value. The promise covers the
   * timeline and then the trending posts; the live sessions refresh alongside, and nothing here
   * waits for them.
   */
  protected readonly loadData = async (): Promise<void> => {
    void this.liveSessions.refresh();
    this.notices.updateIsAppInstalled();
    await this.timeline.refresh();
    await this.trending_posts.reload();
  };

  /**
   * An id that no chip has leads back to All, so the chip is never undefined.
   */
  protected setFilterType(id: number): void {
    this.chip.set(chips.find(({ value }) => value === id) ?? all);
  }

  protected watchNow(session: LiveSessionModel): void {
    this.screens.session(session, {
      views: this.noOfViews,
      page: 'hometimeline',
      withTitle: true,
      quizVisit: someViews(),
    });
  }

  /**
   * The page of the timeline in which a row stands. It decides which products the row has, so they stay the same when it comes
   * back into view.
   */
  protected pageOf(index: number): number {
    // Indexes count from 0 and pages from 1: rows 0 to 9 give page 1, row 10 gives page 2 and row
    // 25 gives page 3.
    return Math.floor(index / PAGE_SIZE) + 1;
  }

  /**
   * A chip narrows either by type or by value. One with the type 'Image' sends 'Image' and 0,
   * whatever its value; one without a type sends 'All' and its own value.
   */
  private getTimeLinepagination({ type, value }: typeof all, page: number): Observable<Reply<PostModel[] | null>> {
    const { memberID, regionID } = this.authentication;
    return this.api.GetHomeTimeLine(memberID, page, type ?? 'All', type ? 0 : value, regionID, PAGE_SIZE);
  }
}
