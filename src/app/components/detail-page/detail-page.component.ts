/*
 * Pages through the member's home timeline and shows only its videos, beside tabs of channels.
 * postList fetches the pages, posts wraps that list with filtered rows, and the endless list draws
 * the rows and refreshes through the wrapper. When the channels report that they are listed, the
 * template renews the posts. The type input picks the channels and the page title; the request for
 * the videos does not use it.
 */
import { Component, computed, inject, input } from '@angular/core';

import { GlobalConstants } from '../../../environments/environment';
import { BesideChannelsComponent } from '../../common-components/channels/beside-channels.component';
import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { TimelineCardComponent } from '../../common-components/timeline-card.component';
import { channelTypeIn } from '../../helpers/channel-type-of';
import { noSwipeBack } from '../../helpers/pages/no-swipe-back';
import { showTitle } from '../../helpers/pages/show-title';
import { ChannelType } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { postList } from '../../services/lists/post-list';

/**
 * Counts entries before the filter for videos: a page of 10 with 3 entries that lack a video adds
 * 7 rows.
 */
const PAGE_SIZE = 10;

/** The videos of stores and communities. */
@Component({
  selector: 'app-detail-page',
  imports: [
    BesideChannelsComponent,
    EndlessListComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
    TimelineCardComponent,
  ],
  template: `
    <app-beside-channels [type]="type()" (listed)="posts.renew()">
      <ng-template>
        <app-endless-list
          emptyText="Nothing found . but definitely we are getting more stores and communities onboard soon which may fall in this category"
          [list]="posts"
          [refresh]="posts.refresh"
          [renewsTop]="true"
        >
          <app-placeholder-posts placeholder text="Please wait..." />
          <ng-template [appRowOf]="posts" let-post><app-timeline-card [post]="post" /></ng-template>
        </app-endless-list>
      </ng-template>
    </app-beside-channels>
  `,
})
export class DetailPageComponent {
  /** The type of the channels in the tabs beside the videos. Push messages open the page without it. */
  readonly type = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  private readonly timeline = postList(
    () => true,
    (_, page) => {
      // Read at each request, so a page loaded later uses the member and region of that moment.
      const { memberID, regionID } = this.authentication;
      return this.api.GetHomeTimeLine(memberID, page, 'Video', 0, regionID, PAGE_SIZE);
    },
  );
  /** Only the videos: the back end also lists the sections of the home screen among them. */
  protected readonly posts = {
    ...this.timeline,
    rows: computed(() => this.timeline.rows().filter(({ video }) => video)),
  };

  constructor() {
    noSwipeBack();
    // Read once here, so the fallback title stays the same however often the callback runs.
    const titleBefore = GlobalConstants.selectedRouteTitle;
    showTitle(() => {
      // A missing or empty type keeps the earlier title. A type that channelTypeIn does not map to
      // the store reads 'Community'.
      if (!this.type()) return titleBefore;
      return channelTypeIn(this.type()) === ChannelType.store ? 'Store' : 'Community';
    });
  }
}
