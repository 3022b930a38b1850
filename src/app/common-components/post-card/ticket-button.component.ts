/*
 * Draws a single button. A tap gathers ids from the post and its event and passes them to
 * `PayingSheets`, which carries on from there.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { PayingSheets } from '../../components/bottom-sheets/paying-sheets';
import { IconDirective } from '../../helpers/icon.directive';
import { EventModel } from '../../models/event.model';
import { PostModel } from '../../models/post.model';

/** Sells tickets for the event of a post. */
@Component({
  selector: 'app-ticket-button',
  imports: [IconDirective, IonButton],
  template: `
    <ion-button (click)="buyTickets()">
      <ion-icon slot="start" name="confirmation-number" />
      Buy Tickets
    </ion-button>
  `,
})
export class TicketButtonComponent {
  readonly post = input.required<PostModel>();
  readonly event = input.required<EventModel>();

  private readonly paying = inject(PayingSheets);

  protected buyTickets(): void {
    const { id, authorID } = this.post();
    // The purchase names the event by its `sqlID`, not by the id of the post. The post's own id
    // travels beside it as `postID`, and its author is the channel.
    const { sqlID } = this.event();
    void this.paying.buyTickets({ channelID: authorID, contentID: sqlID, contentType: 'Event', postID: id });
  }
}
