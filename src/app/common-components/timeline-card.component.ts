import { Component, input } from '@angular/core';

import { PostModel } from '../models/post.model';

/** A post of a timeline, as the card of its kind. Sections of a screen and unknown kinds draw nothing. */
@Component({
  selector: 'app-timeline-card',
  template: `{{ post().title }}`,
})
export class TimelineCardComponent {
  readonly post = input.required<PostModel>();
  /** The post that the home screen pins: its like waits for the answer. */
  readonly isPin = input(false);
}
