/*
 * Chooses a card by the `postType` of a post and hands the post on to it. The switch compares
 * exact strings, so a type spelled differently ends in the default branch. There, a post with a
 * `liveSession` gets the live session card, which receives the session instead of the post;
 * without one, nothing is drawn. The type is matched first, so a session on a post of a listed
 * type is not looked at. A further kind needs both a case and an entry in `imports`.
 */
import { Component, input } from '@angular/core';

import { PostModel } from '../models/post.model';
import { AnnouncementCardComponent } from './announcement-card/announcement-card.component';
import { EventLiveSaleTimelineCardComponent } from './event-live-sale-timeline-card/event-live-sale-timeline-card.component';
import { EventTimelineCardComponent } from './event-timeline-card/event-timeline-card.component';
import { ImageTimelineCardComponent } from './image-timeline-card/image-timeline-card.component';
import { JobTimelineCardComponent } from './job-timeline-card/job-timeline-card.component';
import { LiveSessionTimelineCardComponent } from './live-session-timeline-card/live-session-timeline-card.component';
import { ProductTimelineComponent } from './product-cards/product-timeline.component';
import { TextTimelineCardComponent } from './text-timeline-card/text-timeline-card.component';
import { VideoTimelineCardComponent } from './video-timeline-card/video-timeline-card.component';

/** A post of a timeline, as the card of its kind. Sections of a screen and unknown kinds draw nothing. */
@Component({
  selector: 'app-timeline-card',
  imports: [
    AnnouncementCardComponent,
    EventLiveSaleTimelineCardComponent,
    EventTimelineCardComponent,
    ImageTimelineCardComponent,
    JobTimelineCardComponent,
    LiveSessionTimelineCardComponent,
    ProductTimelineComponent,
    TextTimelineCardComponent,
    VideoTimelineCardComponent,
  ],
  template: `
    @switch (post().postType) {
      @case ('Announcement') {
        <app-announcement-card [post]="post()" [isPin]="isPin()" />
      }
      @case ('Image') {
        <app-image-timeline-card [post]="post()" [isPin]="isPin()" />
      }
      @case ('Text') {
        <app-text-timeline-card [post]="post()" [isPin]="isPin()" />
      }
      @case ('Jobs') {
        <app-job-timeline-card [post]="post()" />
      }
      @case ('Video') {
        <app-video-timeline-card [post]="post()" />
      }
      @case ('Event') {
        <app-event-timeline-card [post]="post()" />
      }
      @case ('LiveSaleSchedule') {
        <app-event-live-sale-timeline-card [post]="post()" />
      }
      @case ('PromotionalProduct') {
        <app-product-timeline-card [post]="post()" />
      }
      @default {
        @if (post().liveSession; as session) {
          <app-live-session-timeline-card [data]="session" />
        }
      }
    }
  `,
})
export class TimelineCardComponent {
  /**
   * When the post is exchanged for one of the same type, the card stays and just gets a new input;
   * another type builds another card. Cards therefore can't treat their post as fixed.
   */
  readonly post = input.required<PostModel>();
  /** The post that the home screen pins: its like waits for the answer. */
  readonly isPin = input(false);
}
