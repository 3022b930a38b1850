/*
 * Shows one post as a card and turns taps on it into the next step. Whether the post has a
 * recording decides which screen opens, while a reminder goes through a bottom sheet instead of a
 * screen. The card keeps no state of its own: both handlers read the post at the moment of the
 * tap.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { remindOfLiveSale } from '../../components/bottom-sheets/livesale-follow-up.component';
import { IconDirective } from '../../helpers/icon.directive';
import { PostLiveSale, PostModel } from '../../models/post.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { Screens } from '../../services/screens';
import { Sheets } from '../../services/sheets';
import { PictureComponent } from '../picture.component';
import { PostCardComponent } from '../post-card/post-card.component';

/** A live sale that is announced, or its recording. */
@Component({
  selector: 'app-event-live-sale-timeline-card',
  imports: [DateTextPipe, IconDirective, IonButton, PictureComponent, PostCardComponent],
  templateUrl: './event-live-sale-timeline-card.component.html',
  styles: `
    app-picture {
      height: clamp(250px, 80vw, 400px);
    }

    .recorded {
      width: fit-content;
      margin: var(--space-3) var(--space-4) 0;
      padding: 2px var(--space-2);
      color: var(--color-text-quiet);
      font-size: var(--text-note);
      font-weight: 600;
      background: var(--color-surface-quiet);
      border-radius: var(--radius-small);
    }
  `,
})
export class EventLiveSaleTimelineCardComponent {
  readonly post = input.required<PostModel>();

  private readonly screens = inject(Screens);
  private readonly sheets = inject(Sheets);

  protected viewLiveSchedule(): void {
    const post = this.post();
    // The recording's screen gets the whole post, the schedule just its id.
    if (post.liveSessionVideo) this.screens.recordedSale(post);
    else this.screens.liveSchedule(post.id);
  }

  /**
   * The id of the sale is taken from the post, not from `sale`, and is 0 when the post has none.
   * Nothing here waits for the reminder to finish.
   */
  protected remind(sale: PostLiveSale): void {
    void remindOfLiveSale(this.sheets, sale, this.post().liveSaleID ?? 0);
  }
}
