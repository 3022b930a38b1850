import { Component, input, output } from '@angular/core';

import { LiveChatComponent } from '../../common-components/live/live-chat.component';
import { LiveHeaderComponent } from '../../common-components/live/live-header.component';
import { LiveStageComponent } from '../../common-components/live/live-stage.component';
import { WatchedSession } from './watched-session';

/** A live session over the whole screen, with its chat. What stands between the tags lies over it, or along its `foot`. */
@Component({
  selector: 'app-watched-session',
  imports: [LiveChatComponent, LiveHeaderComponent, LiveStageComponent],
  template: `
    <app-live-stage
      #stage
      [streamID]="live().streamID()"
      [poster]="live().session().community_logo"
      [ended]="live().hasEnded()"
      (started)="live().room.join(live().streamID())"
      (leave)="live().leave()"
    >
      <app-live-header
        [session]="live().session()"
        [watchers]="live().room.watchers()"
        [unfollowQuestion]="unfollowQuestion()"
        (share)="share.emit()"
        (leave)="leave.emit()"
      />
      <ng-content />
      <app-live-chat [room]="live().room" [joined]="joined()">
        @if (stage.isBroken()) {
          <p role="status">The stream can't be played right now. It goes on as soon as it is back.</p>
        }
      </app-live-chat>
      <footer class="live-foot">
        <button type="button" class="comment-bar" (click)="live().comment()">Write your comments...</button>
        <ng-content select="[foot]" />
      </footer>
    </app-live-stage>
  `,
  styles: `
    p {
      flex: none;
      padding: var(--space-2) var(--space-3);
      margin-bottom: var(--space-2);
      font-size: var(--text-lead);
      font-weight: 600;
      background: var(--color-veil);
      border-radius: var(--radius);
    }
  `,
})
export class WatchedSessionComponent {
  readonly live = input.required<WatchedSession>();
  readonly unfollowQuestion = input.required<string>();
  /** What follows the name of a member who has come. */
  readonly joined = input('has joined');
  readonly share = output();
  /** The close control. The session itself is left by `live.leave()`. */
  readonly leave = output();
}
