import { Component, computed, input, output } from '@angular/core';
import { IonButton, IonIcon } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { SubscriptionStatus } from '../../../models/channel.model';
import { SearchModel } from '../../../models/search.model';
import { hitOpener } from './open-hit';

/** What the member can do about a channel: the name of the step in `Subscriptions`. */
export type SubscriptionStep = 'join' | 'leave' | 'withdraw';

const labels = {
  Channel: { join: 'Join Community', leave: 'Leave Community', withdraw: 'Pending Approval' },
  Store: { join: 'Follow', leave: 'UnFollow', withdraw: 'Pending Approval' },
};
const icons = { join: 'notifications', leave: 'check', withdraw: 'close' };

/** A community or store that the search has found. */
@Component({
  selector: 'app-found-channel',
  imports: [IonButton, IonIcon, PictureComponent],
  template: `
    @let found = channel();
    <button type="button" (click)="gotoChannelHome()">
      <app-picture [src]="found.logo" [fallback]="defaultLogo" />
      <span>
        <strong>{{ found.name }}</strong>
        <span class="quiet">Member {{ found.numOfSubscribers }} | Post {{ found.numOfPosts }}</span>
        @if (found.cityName && found.countryName) {
          <span class="quiet">Location: {{ found.cityName }}, {{ found.countryName }}</span>
        }
      </span>
    </button>
    <ion-button [fill]="step() === 'join' ? 'solid' : 'outline'" [disabled]="busy()" (click)="chosen.emit(step())">
      <ion-icon slot="start" [name]="icons[step()]" />
      {{ labels()[step()] }}
    </ion-button>
  `,
  styleUrl: './found-channel.component.scss',
  host: { class: 'timeline-card' },
})
export class FoundChannelComponent {
  readonly channel = input.required<SearchModel>();
  /** It stands between posts. */
  readonly amongPosts = input.required<boolean>();
  readonly busy = input.required<boolean>();
  readonly chosen = output<SubscriptionStep>();

  private readonly open = hitOpener();

  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly icons = icons;
  protected readonly labels = computed(() => labels[this.channel().postType === 'Store' ? 'Store' : 'Channel']);
  protected readonly step = computed(() => subscriptionStep(this.channel(), this.amongPosts()));

  protected gotoChannelHome(): void {
    const { id, communityTypeID } = this.channel();
    this.open((screens) => screens.channel(id, communityTypeID));
  }
}

/** Among posts, a request counts as waiting whatever else the record says. */
export function subscriptionStep(
  { isSubscribed, subscriptionStatusID }: Pick<SearchModel, 'isSubscribed' | 'subscriptionStatusID'>,
  amongPosts: boolean,
): SubscriptionStep {
  const isPending = subscriptionStatusID === SubscriptionStatus.pending;
  if (isPending && (isSubscribed || amongPosts)) return 'withdraw';
  return isSubscribed ? 'leave' : 'join';
}
