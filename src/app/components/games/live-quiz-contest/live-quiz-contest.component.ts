import { Component, input } from '@angular/core';

import { LiveShow } from '../show/live-show';
import { LiveShowComponent } from '../show/live-show.component';
import { contest } from '../show/show-rules';

/** The quiz that members play while its show is on air. Between two shows they find earlier ones here. */
@Component({
  selector: 'app-live-quiz-contest',
  imports: [LiveShowComponent],
  template: '<app-live-show [live]="live" />',
})
export class LiveQuizContestComponent {
  readonly liveSessionID = input<string>();
  readonly actual_recording_file_url = input<string>();

  protected readonly live = new LiveShow(this, contest);
}
