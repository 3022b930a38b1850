import { Component, computed, inject, input, signal } from '@angular/core';

import { GlobalConstants } from '../../../environments/environment';
import { ChannelsDetailComponent } from '../../common-components/channels/channels-detail.component';
import { MyChannelsComponent } from '../../common-components/channels/my-channels.component';
import { ChipRowComponent } from '../../common-components/chip-row.component';
import { FeedComponent, RowOfDirective } from '../../common-components/feed.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { TimelineCardComponent } from '../../common-components/timeline-card.component';
import { noSwipeBack } from '../../helpers/no-swipe-back';
import { postList } from '../../helpers/post-list';
import { showTitle } from '../../helpers/show-title';
import { ChannelType } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';

const PAGE_SIZE = 10;

/** What the tabs show. */
const Tab = { videos: 1, joined: 2, recommended: 3 } as const;

/** Videos and, beside them, the stores or the communities that the member knows, and those that are new to the member. */
@Component({
  selector: 'app-detail-page',
  imports: [
    ChannelsDetailComponent,
    ChipRowComponent,
    FeedComponent,
    MyChannelsComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
    TimelineCardComponent,
  ],
  templateUrl: './detail-page.component.html',
})
export class DetailPageComponent {
  /** 2 for stores. Push messages open the page without it: then there are only videos. */
  readonly type = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly Tab = Tab;
  protected readonly CategoryID = signal<number>(Tab.videos);
  protected readonly typeid = computed(() => (this.type() === '2' ? ChannelType.store : ChannelType.community));
  protected readonly tabs = computed(() => {
    if (!this.type()) return [];
    const kind = this.typeid() === ChannelType.store ? 'Stores' : 'Communities';
    return [
      { value: Tab.videos, label: 'All' },
      { value: Tab.joined, label: `My ${kind}` },
      { value: Tab.recommended, label: `Recommended ${kind}` },
    ];
  });

  private readonly timeline = postList((page) => {
    const { memberID, regionID } = this.authentication;
    return this.api.GetHomeTimeLine(memberID, page, 'Video', 0, regionID, PAGE_SIZE);
  });
  /** The back end puts the sections of the home screen between them. */
  protected readonly posts = {
    ...this.timeline,
    rows: computed(() => this.timeline.rows().filter(({ video }) => video)),
  };

  constructor() {
    noSwipeBack();
    const titleBefore = GlobalConstants.selectedRouteTitle;
    showTitle(() => {
      if (!this.type()) return titleBefore;
      return this.typeid() === ChannelType.store ? 'Store' : 'Community';
    });
    void this.posts.reload();
  }

  protected choose(tab: number): void {
    this.CategoryID.set(tab);
    if (tab === Tab.videos) void this.posts.restart();
  }
}
