/*
 * Shows a post that may carry an event, and works out whether that event is still to end. The
 * answer is derived from the post and the clock, so the card stores nothing that could disagree
 * with its input.
 */
import { Component, computed, inject, input } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { eventStage } from '../../helpers/pages/event-clock';
import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';
import { DonateButtonComponent } from '../post-card/donate-button.component';
import { PostCardComponent } from '../post-card/post-card.component';
import { ReminderButtonComponent } from '../post-card/reminder-button.component';
import { TicketButtonComponent } from '../post-card/ticket-button.component';
import { EventFactsComponent } from './event-facts.component';

/** An event, or a campaign that asks for donations. */
@Component({
  selector: 'app-event-timeline-card',
  imports: [
    DonateButtonComponent,
    EventFactsComponent,
    IconDirective,
    PictureComponent,
    PostCardComponent,
    ReminderButtonComponent,
    TicketButtonComponent,
  ],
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

  protected readonly screens = inject(Screens);

  /**
   * A post without an event gives false. The result is kept until the post changes: `Date.now()`
   * is no signal, so the mere passing of time doesn't compute it anew.
   */
  protected readonly isNotEnded = computed(() => {
    const { event } = this.post();
    return !!event && eventStage(event, Date.now()).isNotEnded;
  });
}
