/*
 * Shows one event by its ID and offers to share or report it. The ID goes into shownPost as a
 * signal, and the post that comes out feeds the clock, the menu options and their actions. The
 * kind built here differs from the general one for events only in what it shares, which is the
 * event's public link and picture. Until a post is there, the clock gets undefined and the menu is
 * empty.
 */
import { Component, computed, inject, input } from '@angular/core';

import { EventFactsComponent } from '../../common-components/event-timeline-card/event-facts.component';
import { PictureComponent } from '../../common-components/picture.component';
import { DonateButtonComponent } from '../../common-components/post-card/donate-button.component';
import { PostActions } from '../../common-components/post-card/post-actions';
import { PostKind, postKinds } from '../../common-components/post-card/post-kinds';
import { ReminderButtonComponent } from '../../common-components/post-card/reminder-button.component';
import { TicketButtonComponent } from '../../common-components/post-card/ticket-button.component';
import { PostAuthorComponent } from '../../common-components/post-page/post-author.component';
import { PostLabelsComponent } from '../../common-components/post-page/post-labels.component';
import { PostPageComponent } from '../../common-components/post-page/post-page.component';
import { PostToolsComponent } from '../../common-components/post-page/post-tools.component';
import { shownPost } from '../../common-components/post-page/shown-post';
import { TimeLeftComponent } from '../../common-components/time-left.component';
import { InlinePlayerComponent } from '../../common-components/video-player/inline-player.component';
import { publicLink } from '../../helpers/links/public-link';
import { eventClock } from '../../helpers/pages/event-clock';

/** Links from this page lead back to it, also when the event collects donations. */
const kind: PostKind = {
  ...postKinds.Event,
  // Replaces the entry of the same name from the spread, so it must stay below it. A post without
  // an event yields no link.
  shared: ({ id, event }) => event && { url: publicLink.event(id), imageUrl: event.image },
};

/** One event, with its tickets and comments. */
@Component({
  selector: 'app-event',
  imports: [
    DonateButtonComponent,
    EventFactsComponent,
    InlinePlayerComponent,
    PictureComponent,
    PostAuthorComponent,
    PostLabelsComponent,
    PostPageComponent,
    PostToolsComponent,
    ReminderButtonComponent,
    TicketButtonComponent,
    TimeLeftComponent,
  ],
  templateUrl: './event.component.html',
  styles: `
    app-time-left {
      margin: 0 var(--space-4) var(--space-4);
    }
  `,
})
export class EventComponent {
  readonly _postId = input<string>();

  protected readonly actions = inject(PostActions);
  protected readonly kind = kind;

  /**
   * Gets the signal itself, not its value: the input is still undefined while the fields are
   * initialised.
   */
  protected readonly shown = shownPost(this._postId);
  protected readonly clock = eventClock(() => this.shown.post()?.event);

  protected readonly options = computed(() => {
    // Both options close over this post. When the shown post changes, the options are built again,
    // so a choice acts on the post on screen.
    const post = this.shown.post();
    if (!post) return [];
    return [
      { icon: 'format-list-bulleted', text: 'Share', choose: () => this.actions.share(post, kind) },
      { icon: 'flag', text: 'Report Abuse', choose: () => this.actions.openComplainBox(post, kind) },
    ];
  });
}
