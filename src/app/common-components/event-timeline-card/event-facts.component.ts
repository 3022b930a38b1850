import { booleanAttribute, Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { EventModel } from '../../models/event.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';

/** When and where an event takes place. */
@Component({
  selector: 'app-event-facts',
  imports: [DateTextPipe, IonIcon],
  template: `
    @let start = event().startTime;
    @let end = event().endTime;
    <ul class="facts">
      <li><ion-icon aria-hidden="true" name="calendar-month" />Date: {{ start | dateText: 'MMMM d, yyyy' }}</li>
      @if (brief()) {
        <li>
          <ion-icon aria-hidden="true" name="schedule" />
          Start Time: {{ start | dateText: 'h:mm a' }} | End Time: {{ end | dateText: 'h:mm a' }}
        </li>
      } @else {
        <li><ion-icon aria-hidden="true" name="schedule" />Start Time: {{ start | dateText: format }}</li>
        <li><ion-icon aria-hidden="true" name="schedule" />End Time: {{ end | dateText: format }}</li>
      }
      <li><ion-icon aria-hidden="true" name="near-me" />Address: {{ event().location }}</li>
    </ul>
  `,
})
export class EventFactsComponent {
  readonly event = input.required<EventModel>();
  /** Of the times only the hours, on one line. */
  readonly brief = input(false, { transform: booleanAttribute });

  protected readonly format = 'MMM, dd yyyy hh:mm a';
}
