/*
 * Shows a button with the text that the post brings, or "Donate" if that is missing or empty, and
 * passes a tap on to `PostActions.donate`.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { PostModel } from '../../models/post.model';
import { PostActions } from './post-actions';

/** Asks for a donation to what a post shows, in the words of its author. */
@Component({
  selector: 'app-donate-button',
  imports: [IconDirective, IonButton],
  template: `
    <ion-button (click)="actions.donate(post(), contentType(), contentID())">
      <ion-icon slot="start" name="paid" />
      {{ post().donationButtonText || 'Donate' }}
    </ion-button>
  `,
})
export class DonateButtonComponent {
  readonly post = input.required<PostModel>();
  /**
   * Together with `contentID`, this tells what the donation is for. The post itself adds only its
   * `id` and, as the channel, its `authorID`.
   */
  readonly contentType = input.required<string>();
  readonly contentID = input.required<string | number>();

  protected readonly actions = inject(PostActions);
}
