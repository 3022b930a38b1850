import { Component, effect, inject, input, untracked } from '@angular/core';
import { map } from 'rxjs';

import { unlessRefused } from '../../helpers/accepted';
import { pagedList } from '../../helpers/paged-list';
import { ChannelType } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { FeedComponent, RowOfDirective } from '../feed.component';
import { ChannelCardComponent } from './channel-card.component';

/** Communities or stores of the member's region that the member has not joined yet. */
@Component({
  selector: 'app-channels-detail',
  imports: [ChannelCardComponent, FeedComponent, RowOfDirective],
  template: `
    <app-feed
      [list]="channels"
      [rowHeight]="150"
      [canRefresh]="false"
      [emptyText]="'You have joined all the ' + (data() === store ? 'stores.' : 'communities.')"
    >
      <ng-template [appRowOf]="channels" let-channel>
        <app-channel-card [channel]="channel" [type]="data()" [list]="channels" />
      </ng-template>
    </app-feed>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ChannelsDetailComponent {
  readonly data = input.required<ChannelType>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly store = ChannelType.store;
  protected readonly channels = pagedList(
    (page) => {
      const { memberID, regionID } = this.authentication;
      return this.api.GetUnsubscribedCommunities(memberID, page, regionID, this.data()).pipe(
        unlessRefused(),
        map((reply) => ({
          ...reply,
          data: reply.data.map(({ communitytypeid, ...channel }) => ({ ...channel, communityTypeID: communitytypeid })),
        })),
      );
    },
    { key: ({ id }) => id },
  );

  constructor() {
    effect(() => {
      this.data();
      untracked(() => void this.channels.restart());
    });
  }
}
