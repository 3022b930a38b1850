import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { oneAtATime } from '../../../helpers/one-at-a-time';
import { ChannelModel, ChannelType, SubscriptionStatus } from '../../../models/channel.model';
import { Screens } from '../../../services/screens';
import { Sheets } from '../../../services/sheets';
import { Subscriptions } from '../../../services/subscriptions';
import { wantsToUnfollow } from './unfollow.component';

type Store = Omit<ChannelModel, 'communityTypeID'>;

/** A store that the member can follow. While the store has not approved the member, nothing can be done. */
@Component({
  selector: 'app-store-tile',
  imports: [IonIcon, PictureComponent],
  template: `
    <button type="button" class="logo" [attr.aria-label]="'Visit ' + store().name" (click)="gotoChannelHome()">
      <app-picture [src]="store().logo" [fallback]="defaultLogo" />
    </button>
    <strong>{{ store().name }}</strong>
    @if (latest().subscriptionStatusID !== pending) {
      @if (latest().isSubscribed) {
        <button type="button" class="step followed" [disabled]="sending.running()" (click)="openActionSheet()">
          <span><ion-icon aria-hidden="true" name="check" /> Following</span>
        </button>
      } @else {
        <button type="button" class="step" [disabled]="sending.running()" (click)="subscribeChannel()">
          <span><ion-icon aria-hidden="true" name="notifications" /> Follow</span>
        </button>
      }
    }
  `,
  styleUrl: './store-tile.component.scss',
})
export class StoreTileComponent {
  readonly store = input.required<Store>();

  private readonly screens = inject(Screens);
  private readonly sheets = inject(Sheets);
  private readonly subscriptions = inject(Subscriptions);

  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly pending = SubscriptionStatus.pending;
  protected readonly latest = computed(() => this.subscriptions.latest(this.store()));
  protected readonly sending = oneAtATime();

  protected gotoChannelHome(): void {
    this.screens.channel(this.store().id, ChannelType.store);
  }

  protected subscribeChannel(): void {
    this.take('join');
  }

  protected async openActionSheet(): Promise<void> {
    if (await wantsToUnfollow(this.sheets, this.store().name)) this.take('leave');
  }

  private take(step: 'join' | 'leave'): void {
    void this.sending.run(() => this.subscriptions.take(step, this.store()));
  }
}
