import { Component, input } from '@angular/core';

import { LiveSessionModel } from '../../models/live-session.model';

/** A live or recorded session, and the member's way into it. */
@Component({
  selector: 'app-live-session-timeline-card',
  template: `{{ data().title }}`,
})
export class LiveSessionTimelineCardComponent {
  readonly data = input.required<LiveSessionModel>();
  /** The list that shows it: the recorded screen of a store leads back there. */
  readonly sourceRouter = input<string>();
}
