import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { loadedList } from '../../helpers/loaded-list';
import { ChannelType } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { EmptyStateComponent } from '../empty-state.component';
import { ListStateComponent } from '../list-state.component';
import { ChannelCardComponent } from './channel-card.component';

/** The communities that the member has joined, or the stores that the member follows. */
@Component({
  selector: 'app-my-channels',
  imports: [ChannelCardComponent, EmptyStateComponent, IonContent, ListStateComponent],
  template: `
    <ion-content class="cards">
      <app-list-state [list]="channels">
        @for (channel of channels.rows(); track channel.id) {
          <app-channel-card [channel]="channel" [type]="data()" [list]="channels" />
        } @empty {
          <app-empty-state text="No result found">
            <p>You haven’t joined any {{ data() === store ? 'store' : 'community' }}, find one as per interest</p>
          </app-empty-state>
        }
      </app-list-state>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }

    app-list-state {
      display: block;
      padding-top: var(--space-3);
    }
  `,
})
export class MyChannelsComponent {
  readonly data = input.required<ChannelType>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly store = ChannelType.store;
  protected readonly channels = loadedList(this.data, (type) =>
    this.api.getMemberSubscribedChannels(this.authentication.memberID, type),
  );
}
