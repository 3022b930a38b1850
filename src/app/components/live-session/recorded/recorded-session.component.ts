import { Component, computed, inject, input } from '@angular/core';

import { LiveChatComponent } from '../../../common-components/live/live-chat.component';
import { LiveHeaderComponent } from '../../../common-components/live/live-header.component';
import { VideoPlayerComponent } from '../../../common-components/video-player/video-player.component';
import { publicLink } from '../../../helpers/links/public-link';
import { noSwipeBack } from '../../../helpers/pages/no-swipe-back';
import { BackSteps } from '../../../services/back-steps';
import { Dialogs } from '../../../services/dialogs';
import { share, ShareModalBlackComponent } from '../../modals/share/share-modal.component';
import { Recording } from './recording';

/** A recorded session over the whole screen, with its saved chat. What stands between the tags lies along its foot. */
@Component({
  selector: 'app-recorded-session',
  imports: [LiveChatComponent, LiveHeaderComponent, VideoPlayerComponent],
  template: `
    @for (film of films(); track film) {
      <app-video-player [videoSource]="film" [poster]="recording().session().community_logo ?? ''" />
    } @empty {
      <p role="status">
        {{ recording().isLookedUp() ? 'This recording is not available.' : 'Please wait...' }}
      </p>
    }
    <app-live-header
      [recorded]="true"
      [session]="recording().session()"
      [watchers]="recording().viewers()"
      [unfollowQuestion]="unfollowQuestion()"
      (share)="share()"
      (leave)="back.leaveScreen()"
    />
    <app-live-chat saved [room]="recording().room" />
    <footer class="live-foot"><ng-content /></footer>
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      background: var(--color-stage);
    }

    p {
      position: absolute;
      inset: 40% var(--space-5) auto;
      color: var(--color-on-dark);
      font-size: var(--text-lead);
      text-align: center;
    }

    app-video-player {
      --host-header: var(--live-header);
    }

    // Leaves the bar free on which members move through the film.
    app-live-chat {
      --chat-height: calc(48dvh - 8.5rem);
    }
  `,
})
export class RecordedSessionComponent {
  readonly recording = input.required<Recording>();
  /** The path of the screen, for the links that members share. */
  readonly route = input.required<'recordedlivesession' | 'recordedlivecommunity'>();
  readonly description = input.required<string>();
  readonly unfollowQuestion = input.required<string>();

  protected readonly back = inject(BackSteps);
  private readonly dialogs = inject(Dialogs);

  /** The one to play, if there is any: another film needs another player. */
  protected readonly films = computed(() => {
    const { playbackUrl } = this.recording().session();
    return playbackUrl ? [playbackUrl] : [];
  });

  constructor() {
    noSwipeBack();
  }

  protected share(): void {
    const { id = 0, session_id = '', title = '' } = this.recording().session();
    const content = {
      contentType: this.route(),
      contentID: id,
      title,
      desc: this.description(),
      url: publicLink[this.route()](session_id),
    };
    void share(this.dialogs, content, ShareModalBlackComponent);
  }
}
