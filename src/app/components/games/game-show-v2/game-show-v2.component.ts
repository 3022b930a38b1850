import { Component, input } from '@angular/core';

import { LiveShow } from '../show/live-show';
import { LiveShowComponent } from '../show/live-show.component';
import { gameShow } from '../show/show-rules';

/** The same show as the quiz contest, with the questions in place of the picture. */
@Component({
  selector: 'app-game-show-v2',
  imports: [LiveShowComponent],
  template: '<app-live-show [live]="live" />',
})
export class GameShowV2Component {
  readonly liveSessionID = input<string>();
  readonly actual_recording_file_url = input<string>();

  protected readonly live = new LiveShow(this, gameShow);
}
