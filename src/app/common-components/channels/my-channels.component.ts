/*
 * Shows the channels of one type that the member has joined, as cards, on a page of its own or
 * inside another screen. The type comes from `data` or else from the address; the request, the
 * word in the empty state and the page title follow it. The reply passes through
 * `Subscriptions.renewed()` into `channels`, whose loading state and rows `app-list-state` then
 * shows.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular';

import { channelTypeIn } from '../../helpers/channel-type-of';
import { showTitle } from '../../helpers/pages/show-title';
import { ChannelType } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { Subscriptions } from '../../services/subscriptions';
import { EmptyStateComponent } from '../empty-state.component';
import { ListStateComponent } from '../list-state.component';
import { PlaceholderRowsComponent } from '../placeholder-rows.component';
import { ChannelCardComponent } from './channel-card.component';

/** The communities that the member has joined, or the stores that the member follows: as a screen, or within one. */
@Component({
  selector: 'app-my-channels',
  imports: [ChannelCardComponent, EmptyStateComponent, IonContent, ListStateComponent, PlaceholderRowsComponent],
  template: `
    <ion-content class="cards">
      <app-list-state [list]="channels">
        <app-placeholder-rows placeholder text="Please wait..." />
        @for (channel of channels.rows(); track channel.id) {
          <app-channel-card [channel]="channel" [type]="type()" />
        } @empty {
          <app-empty-state text="No result found">
            <p>You haven’t joined any {{ type() === store ? 'store' : 'community' }}, find one as per interest</p>
          </app-empty-state>
        }
      </app-list-state>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }

    app-channel-card:first-of-type {
      margin-top: var(--space-3);
    }
  `,
})
export class MyChannelsComponent {
  /** The type of the channels, when another screen shows this list. */
  readonly data = input<ChannelType>();
  /** The type of the channels in the address, when this list is a screen of its own: "2" for stores. */
  readonly communityId = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly subscriptions = inject(Subscriptions);

  protected readonly store = ChannelType.store;
  /**
   * A type given by a host screen wins. The address counts only while `data` is unset, since `??`
   * keeps even a 0.
   */
  protected readonly type = computed(() => this.data() ?? channelTypeIn(this.communityId()));
  protected readonly channels = loadedList(this.type, (type) =>
    this.api.getMemberSubscribedChannels(this.authentication.memberID, type).pipe(this.subscriptions.renewed()),
  );

  constructor() {
    // Inside another screen the injected route is the one of that screen, with a different
    // component, so the host keeps its own title.
    if (inject(ActivatedRoute).component === MyChannelsComponent) {
      // Given as a function because inputs are not set yet while the constructor runs: reading
      // `type()` here directly would miss them.
      showTitle(() => (this.type() === ChannelType.store ? 'My Stores' : 'My Communities'));
    }
  }
}
