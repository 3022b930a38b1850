/*
 * Lists the date, times and address of one event. The date line comes from the start alone. In the
 * brief form the end shows just its time, so an event from 10 PM to 2 AM doesn't say that it ends
 * a day later; the full form gives each time its own line with a date. Writing the bare attribute
 * `brief` is enough to switch.
 */
import { booleanAttribute, Component, input } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { EventModel } from '../../models/event.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';

/** When and where an event takes place. */
@Component({
  selector: 'app-event-facts',
  imports: [DateTextPipe, IconDirective],
  template: `
    @let start = event().startTime;
    @let end = event().endTime;
    <ul class="facts">
      <li><ion-icon name="calendar-month" />Date: {{ start | dateText: 'MMMM d, yyyy' }}</li>
      @if (brief()) {
        <li>
          <ion-icon name="schedule" />
          Start Time: {{ start | dateText: 'h:mm a' }} | End Time: {{ end | dateText: 'h:mm a' }}
        </li>
      } @else {
        <li><ion-icon name="schedule" />Start Time: {{ start | dateText: format }}</li>
        <li><ion-icon name="schedule" />End Time: {{ end | dateText: format }}</li>
      }
      <li>
        <ion-icon name="near-me" />
        <div>
          Address: <bdi>{{ event().location }}</bdi>
        </div>
      </li>
    </ul>
  `,
})
export class EventFactsComponent {
  readonly event = input.required<EventModel>();
  /** Shows both times on one line, without their dates. */
  readonly brief = input(false, { transform: booleanAttribute });

  /**
   * Shared by both lines of the full form, so that start and end look alike.
   */
  protected readonly format = 'MMM, dd yyyy hh:mm a';
}
