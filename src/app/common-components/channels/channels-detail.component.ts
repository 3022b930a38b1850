import { Component, computed, effect, inject, input } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { map } from 'rxjs';

import { channelTypeIn } from '../../helpers/channel-type-of';
import { showTitle } from '../../helpers/pages/show-title';
import { ChannelType } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { pagedList } from '../../services/lists/paged-list';
import { whenRegionChanges } from '../../services/member-region';
import { Subscriptions } from '../../services/subscriptions';
import { EndlessListComponent, RowOfDirective } from '../endless-list.component';
import { PlaceholderRowsComponent } from '../placeholder-rows.component';
import { ChannelCardComponent } from './channel-card.component';

/** Communities or stores of the member's region that the member has not joined yet: as a screen, or within one. */
@Component({
  selector: 'app-channels-detail',
  imports: [ChannelCardComponent, EndlessListComponent, PlaceholderRowsComponent, RowOfDirective],
  template: `
    <app-endless-list
      [list]="channels"
      [rowHeight]="150"
      [canRefresh]="false"
      [renewsTop]="isScreen"
      [emptyText]="'You have joined all the ' + (shownType() === store ? 'stores.' : 'communities.')"
    >
      <app-placeholder-rows placeholder text="Please wait..." />
      <ng-template [appRowOf]="channels" let-channel>
        <app-channel-card [channel]="channel" [type]="shownType()" />
      </ng-template>
    </app-endless-list>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ChannelsDetailComponent {
  /** The type of the channels, when another screen shows this list. */
  readonly data = input<ChannelType>();
  /**
   * The type of the channels in the address, when this list is a screen of its own: "2" for stores. Links of the marketplace call
   * it `communityTypeID`.
   */
  readonly type = input<string>();
  readonly communityTypeID = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly subscriptions = inject(Subscriptions);

  protected readonly isScreen = inject(ActivatedRoute).component === ChannelsDetailComponent;
  protected readonly store = ChannelType.store;
  protected readonly shownType = computed(() => this.data() ?? channelTypeIn(this.type() ?? this.communityTypeID()));
  protected readonly channels = pagedList(
    this.shownType,
    (type, page) => {
      const { memberID, regionID } = this.authentication;
      return this.api.GetUnsubscribedCommunities(memberID, page, regionID, type).pipe(
        this.subscriptions.renewed(),
        map((reply) => ({
          ...reply,
          data: (reply.data ?? []).map(({ communitytypeid, ...channel }) => ({
            ...channel,
            communityTypeID: communitytypeid,
          })),
        })),
      );
    },
    { key: ({ id }) => id },
  );

  constructor() {
    if (this.isScreen) showTitle(() => (this.shownType() === ChannelType.store ? 'Stores' : 'Communities'));
    whenRegionChanges(() => this.channels.replace());
    // The back end lists only channels that the member has not joined. Those joined here keep their cards, so the list has to
    // know that its next pages have moved up.
    const joined = computed(
      () => this.channels.rows().filter((channel) => this.subscriptions.latest(channel).isSubscribed).length,
    );
    let before = 0;
    effect(() => {
      if (joined() > before) this.channels.leftOut(joined() - before);
      before = joined();
    });
  }
}
