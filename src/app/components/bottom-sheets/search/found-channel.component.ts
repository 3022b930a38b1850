/*
 * Draws one community or store from the search results, with its picture, name, numbers, place and
 * a subscription button. The hit comes in through `channel`, but the template reads `latest`,
 * which passes it through the subscriptions service first. A tap on the picture or the name closes
 * the sheet and then leads to the channel. `amongPosts` changes only the look that the button is
 * given.
 */
import { Component, computed, inject, input } from '@angular/core';

import { environment } from '../../../../environments/environment';
import { SubscriptionButtonComponent } from '../../../common-components/channels/subscription-button.component';
import { PictureComponent } from '../../../common-components/picture.component';
import { ChannelType } from '../../../models/channel.model';
import { SearchModel } from '../../../models/search.model';
import { Subscriptions } from '../../../services/subscriptions';
import { hitOpener } from './open-hit';

/** A community or store that the search has found. */
@Component({
  selector: 'app-found-channel',
  imports: [PictureComponent, SubscriptionButtonComponent],
  template: `
    @let found = latest();
    <button type="button" (click)="gotoChannelHome()">
      <app-picture [src]="found.logo" [fallback]="defaultLogo" />
      <strong>{{ found.name }}</strong>
    </button>
    <p class="quiet">
      Member&nbsp;{{ found.numOfSubscribers }} | Post&nbsp;{{ found.numOfPosts }}
      @if (found.cityName && found.countryName) {
        <br />Location: <bdi>{{ found.cityName }}</bdi>, <bdi>{{ found.countryName }}</bdi>
      }
    </p>
    <app-subscription-button
      [look]="amongPosts() ? 'hit' : 'foundChannel'"
      [channel]="found"
      [type]="found.postType === 'Store' ? store : community"
    />
  `,
  styleUrl: './found-channel.component.scss',
  host: { class: 'timeline-card' },
})
export class FoundChannelComponent {
  readonly channel = input.required<SearchModel>();
  /** It stands between posts. */
  readonly amongPosts = input.required<boolean>();

  private readonly open = hitOpener();
  private readonly subscriptions = inject(Subscriptions);

  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly community = ChannelType.community;
  protected readonly store = ChannelType.store;
  /**
   * The numbers and the button all bind to this one record, so they cannot show different states
   * of the same channel.
   */
  protected readonly latest = computed(() => this.subscriptions.latest(this.channel()));

  protected gotoChannelHome(): void {
    // Both values are read before `open` closes the sheet, so the callback needs nothing more from
    // this component.
    const { id, communityTypeID } = this.channel();
    this.open((screens) => screens.channel(id, communityTypeID));
  }
}
