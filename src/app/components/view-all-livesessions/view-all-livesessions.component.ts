/*
 * Shows live sessions page by page in an endless list beside the channels, for the type that the
 * input gives. The type decides the title and the kind sent with each request. When the channels
 * report through listed, showAll() sets the kind anew and replaces the list.
 */
import { Component, inject, input, linkedSignal } from '@angular/core';

import { BesideChannelsComponent } from '../../common-components/channels/beside-channels.component';
import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { LiveSessionTimelineCardComponent } from '../../common-components/live-session-timeline-card/live-session-timeline-card.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { channelTypeIn } from '../../helpers/channel-type-of';
import { showTitle } from '../../helpers/pages/show-title';
import { ChannelType } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { sessionList } from '../../services/lists/session-list';

/** The sessions of stores or of communities. Without a type, all sessions. */
@Component({
  selector: 'app-view-all-livesessions',
  imports: [
    BesideChannelsComponent,
    EndlessListComponent,
    LiveSessionTimelineCardComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
  ],
  template: `
    <app-beside-channels [type]="type()" (listed)="showAll()">
      <ng-template>
        <app-endless-list
          emptyText="Nothing found . but definitely we are getting more stores and communities onboard soon which may fall in this category"
          [list]="liveSessions"
          [refresh]="liveSessions.refresh"
        >
          <app-placeholder-posts placeholder />
          <ng-template [appRowOf]="liveSessions" let-session>
            <app-live-session-timeline-card sourceRouter="livetimeline" [data]="session" />
          </ng-template>
        </app-endless-list>
      </ng-template>
    </app-beside-channels>
  `,
})
export class ViewAllLivesessionsComponent {
  /** The type of the channels: "2" for stores, anything else for communities. */
  readonly type = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /** The back end's number for the kind of channel, 0 for all of them, or whatever else the address says. */
  private readonly kind = linkedSignal<string | number>(() => (this.type() ? String(this.type()) : 0));
  /**
   * The first function hands over the type, as an empty string when it is missing. The second asks
   * for one page and ignores its first argument, because the request takes the kind from its own
   * signal: the type as text, or 0 without one.
   */
  protected readonly liveSessions = sessionList(
    () => this.type() ?? '',
    (_, page) => this.api.GetLiveTimeLine(this.authentication.memberID, page, 'All', this.kind()),
  );

  constructor() {
    // Given as a function of the type: none gives 'Go Live', "2" gives 'Store', and anything else
    // gives 'Community'.
    showTitle(() => {
      if (!this.type()) return 'Go Live';
      return channelTypeIn(this.type()) === ChannelType.store ? 'Store' : 'Community';
    });
  }

  protected showAll(): void {
    // Replaces the raw text of the input by the channel type read from it: an unknown word was
    // sent as it stood until now, and goes out as the type for communities from here on. It lasts
    // until the input changes, which sets the linked signal back.
    this.kind.set(channelTypeIn(this.type()));
    // Has to follow the new kind, since the request reads it when it is made; the other order
    // could load the list with the old one.
    void this.liveSessions.replace();
  }
}
