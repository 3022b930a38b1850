import { Component, computed, effect, inject, input, linkedSignal, untracked, viewChild } from '@angular/core';

import { ChannelsDetailComponent } from '../../common-components/channels/channels-detail.component';
import { MyChannelsComponent } from '../../common-components/channels/my-channels.component';
import { ChipRowComponent } from '../../common-components/chip-row.component';
import { FeedComponent, RowOfDirective } from '../../common-components/feed.component';
import { LiveSessionTimelineCardComponent } from '../../common-components/live-session-timeline-card/live-session-timeline-card.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { sessionList } from '../../helpers/session-list';
import { showTitle } from '../../helpers/show-title';
import { ChannelType } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';

type Tab = 'sessions' | 'joined' | 'recommended';

/** The sessions of stores or of communities, beside the channels of that kind. Without a type, all sessions. */
@Component({
  selector: 'app-view-all-livesessions',
  imports: [
    ChannelsDetailComponent,
    MyChannelsComponent,
    ChipRowComponent,
    FeedComponent,
    LiveSessionTimelineCardComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
  ],
  templateUrl: './view-all-livesessions.component.html',
})
export class ViewAllLivesessionsComponent {
  /** Of the channels: 2 is stores, anything else communities. */
  readonly type = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly feed = viewChild<FeedComponent<unknown>>(FeedComponent);

  protected readonly channelType = computed(() => (this.type() === '2' ? ChannelType.store : ChannelType.community));
  private readonly name = computed(() => (this.channelType() === ChannelType.store ? 'Stores' : 'Communities'));
  protected readonly tabs = computed<{ value: Tab; label: string }[]>(() => [
    { value: 'sessions', label: 'All' },
    { value: 'joined', label: `My ${this.name()}` },
    { value: 'recommended', label: `Recommended ${this.name()}` },
  ]);
  protected readonly tab = linkedSignal<unknown, Tab>({ source: this.type, computation: () => 'sessions' });

  /** The back end's number for the kind of channel, 0 for all of them, or whatever else the address says. */
  private readonly kind = linkedSignal<string | number>(() => (this.type() ? String(this.type()) : 0));
  protected readonly liveSessions = sessionList((page) =>
    this.api.GetLiveTimeLine(this.authentication.memberID, page, 'All', this.kind()),
  );

  constructor() {
    showTitle(() => {
      if (!this.type()) return 'Go Live';
      return this.channelType() === ChannelType.store ? 'Store' : 'Community';
    });
    effect(() => {
      this.type();
      untracked(() => void this.liveSessions.restart());
    });
  }

  protected async show(tab: Tab): Promise<void> {
    this.tab.set(tab);
    if (tab !== 'sessions') return;
    this.kind.set(this.channelType());
    await this.liveSessions.replace();
    this.feed()?.scrollToTop();
  }
}
