/*
 * Draws a store's logo and name above a subscription button, in a column of fixed width. A press
 * on the logo goes to the store's channel, while following and leaving are left to the
 * subscription button. That button is given a callback which opens the unfollow sheet and answers
 * whether the member agreed.
 */
import { Component, inject, input } from '@angular/core';

import { environment } from '../../../../environments/environment';
import { SubscriptionButtonComponent } from '../../../common-components/channels/subscription-button.component';
import { PictureComponent } from '../../../common-components/picture.component';
import { ChannelModel, ChannelType } from '../../../models/channel.model';
import { Screens } from '../../../services/screens';
import { Sheets } from '../../../services/sheets';
import { wantsToUnfollow } from './unfollow.component';

/** A store that the member can follow. While the store has not approved the member, nothing can be done. */
@Component({
  selector: 'app-store-tile',
  imports: [PictureComponent, SubscriptionButtonComponent],
  template: `
    <button type="button" [attr.aria-label]="'Visit ' + store().name" (click)="gotoChannelHome()">
      <app-picture [src]="store().logo" [fallback]="defaultLogo" />
    </button>
    <strong>{{ store().name }}</strong>
    <app-subscription-button look="tile" [channel]="store()" [type]="type" [isSure]="openActionSheet" />
  `,
  styles: `
    :host {
      display: flex;
      flex: none;
      flex-direction: column;
      align-items: center;
      width: 115px;
      text-align: center;
    }

    button {
      padding: 0;
    }

    app-picture {
      width: 84px;
      height: 84px;
      border: 1px solid var(--color-line);
      border-radius: var(--radius-round);
    }

    strong {
      width: 100%;
      margin-top: var(--space-2);
      overflow: hidden;
      font-size: var(--text-note);
      font-weight: 600;
      white-space: nowrap;
      text-overflow: ellipsis;
    }
  `,
})
export class StoreTileComponent {
  /**
   * The type leaves out communityTypeID, so callers can pass stores that lack it; the tile
   * supplies ChannelType.store itself, to the button and to the navigation.
   */
  readonly store = input.required<Omit<ChannelModel, 'communityTypeID'>>();

  private readonly screens = inject(Screens);
  private readonly sheets = inject(Sheets);

  protected readonly type = ChannelType.store;
  protected readonly defaultLogo = environment.defaultLogo;
  /**
   * An arrow function, because it is passed to the button as a value and would lose its this as a
   * plain method. The name is read at the moment of the call, so the sheet is labelled with the
   * store then shown.
   */
  protected readonly openActionSheet = () => wantsToUnfollow(this.sheets, this.store().name);

  protected gotoChannelHome(): void {
    this.screens.channel(this.store().id, ChannelType.store);
  }
}
