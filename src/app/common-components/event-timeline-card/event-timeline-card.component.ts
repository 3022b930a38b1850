import { DatePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { IonButton, IonIcon } from '@ionic/angular';

import { PayingSheets } from '../../components/bottom-sheets/paying-sheets';
import { EventModel } from '../../models/event.model';
import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';
import { DonateButtonComponent } from '../post-card/donate-button.component';
import { PostCardComponent } from '../post-card/post-card.component';

/** An event, or a campaign that asks for donations. */
@Component({
  selector: 'app-event-timeline-card',
  imports: [DatePipe, DonateButtonComponent, IonButton, IonIcon, PictureComponent, PostCardComponent],
  templateUrl: './event-timeline-card.component.html',
  styles: `
    .layers .badge {
      right: auto;
      left: var(--space-3);
    }
  `,
})
export class EventTimelineCardComponent {
  readonly post = input.required<PostModel>();

  protected readonly paying = inject(PayingSheets);
  protected readonly screens = inject(Screens);

  protected readonly timeFormat = 'MMM, dd yyyy hh:mm a';
  /** No tickets without a known end. */
  protected readonly isNotEnded = computed(() => Date.parse(this.post().event?.endTime ?? '') > Date.now());

  protected buyTickets({ sqlID }: EventModel): void {
    const { id, authorID } = this.post();
    void this.paying.buyTickets({ channelID: authorID, contentID: sqlID, contentType: 'Event', postID: id });
  }
}
