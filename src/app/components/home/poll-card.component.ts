/*
 * Shows a fixed card whose picture, logo and channel come from the environment, not from a post.
 * Its two buttons take different paths: the picture only emits opened and leaves the poll to the
 * parent, while the author row opens the channel directly through Screens.
 */
import { Component, inject, output } from '@angular/core';

import { environment } from '../../../environments/environment';
import { PictureComponent } from '../../common-components/picture.component';
import { DateAgoPipe } from '../../pipes/date-ago.pipe';
import { Screens } from '../../services/screens';

/** Leads to the poll for the Person of the Year. */
@Component({
  selector: 'app-poll-card',
  host: { class: 'timeline-card' },
  imports: [DateAgoPipe, PictureComponent],
  template: `
    <button type="button" aria-label="Open the poll" (click)="opened.emit()">
      <app-picture class="picture" [src]="picture" />
    </button>
    <button type="button" class="author" (click)="screens.channel(channelID)">
      <app-picture class="logo" [src]="logo" />
      <span>
        <strong>Person of the Year</strong>
        <small>{{ dateCreatedPolling | dateAgo }}</small>
      </span>
    </button>
  `,
  styles: `
    button {
      display: block;
      width: 100%;
      padding: 0;
    }

    .picture {
      aspect-ratio: 9 / 4;
    }

    .author {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-3) var(--space-4);
      text-align: start;
    }

    .logo {
      flex: none;
      width: 40px;
      height: 40px;
      border-radius: var(--radius-round);
    }

    strong {
      display: block;
      font-weight: 600;
    }

    small {
      color: var(--color-text-quiet);
      font-size: var(--text-note);
    }
  `,
})
export class PollCardComponent {
  readonly opened = output();

  /**
   * Protected rather than private, because the template calls it.
   */
  protected readonly screens = inject(Screens);
  protected readonly channelID = environment.pollChannelId;
  protected readonly picture = environment.pollPicture;
  protected readonly logo = environment.pollLogo;
  /**
   * Date counts months from 0, so the 0 means January, and the time is midnight in the device's
   * own zone. The age shown under the name is reckoned from this constant.
   */
  protected readonly dateCreatedPolling = new Date(2023, 0, 12);
}
