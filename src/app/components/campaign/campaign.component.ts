/*
 * Shows the page of one campaign: the post is found by its id, completed with the member's
 * favourite mark, and handed to the shared parts of a post page. Everything else here follows from
 * that post, such as the clock of its event and the request for the mark, so nearly all of it is
 * undefined until the post is there. The films on the page are kept from playing at the same time.
 */
import { Component, computed, inject, input, viewChildren } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { EventFactsComponent } from '../../common-components/event-timeline-card/event-facts.component';
import { FilmComponent } from '../../common-components/film.component';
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
import { IconDirective } from '../../helpers/icon.directive';
import { publicLink } from '../../helpers/links/public-link';
import { eventClock } from '../../helpers/pages/event-clock';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedValue } from '../../services/lists/loaded-value';
import { PostState } from '../../services/post-state';
import { CampaignFundRaisingComponent } from './campaign-fund-raising.component';

/**
 * The spread has to stay first: the entries after it replace those that events have in general, so
 * that reports and shared links lead to the campaign.
 */
const kind: PostKind = {
  ...postKinds.Event,
  report: 'Post',
  reportLink: publicLink.campaign,
  // Gives undefined for a post without an event, as there is no picture to share then.
  shared: ({ id, event }) => event && { url: publicLink.campaign(id), imageUrl: event.image },
};

/** An event that collects donations, with what it has reached and its comments. */
@Component({
  selector: 'app-campaign',
  imports: [
    CampaignFundRaisingComponent,
    DonateButtonComponent,
    EventFactsComponent,
    FilmComponent,
    IconDirective,
    IonButton,
    PictureComponent,
    PostAuthorComponent,
    PostLabelsComponent,
    PostPageComponent,
    PostToolsComponent,
    ReminderButtonComponent,
    TicketButtonComponent,
  ],
  templateUrl: './campaign.component.html',
  styles: `
    app-post-author {
      text-transform: capitalize;
    }

    // The buttons stand below each other. The text of the first one may change late, and must not move the other one.
    .beside {
      flex-direction: column;
    }

    // These buttons are quieter than the one for donations.
    .beside ion-button {
      --background: var(--color-surface-quiet);
      --color: var(--color-text);
      font-size: var(--text-note);
    }
  `,
})
export class CampaignComponent {
  readonly _postId = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly state = inject(PostState);
  protected readonly actions = inject(PostActions);
  /**
   * Hands the constant above to the template, which sees only members of the class.
   */
  protected readonly kind = kind;

  /**
   * Takes the input itself, not its value, so that it can follow a change of the id.
   */
  protected readonly shown = shownPost(this._postId);
  /**
   * A function, because the post arrives later than this line runs; until then it gives undefined.
   */
  protected readonly clock = eventClock(() => this.shown.post()?.event);
  /**
   * A signal query: it gives the films that are in the view at the time of reading, and an empty
   * list before there are any.
   */
  private readonly films = viewChildren(FilmComponent);

  /**
   * Asked by the id of the post that is shown, so the request has to wait for the post. Another
   * post brings a new request.
   */
  private readonly favourite = loadedValue(
    () => this.shown.post()?.id,
    (id) => this.api.GetIsPostFavourite(this.authentication.memberID, id),
  );
  /** The post itself does not tell whether it is a favourite. */
  protected readonly post = computed(() => {
    // While the favourite request is still open, or when its status is anything but 'success', the
    // post counts as no favourite.
    const post = this.shown.post();
    // The mark goes into a copy, so the loaded post stays as it is. `latest` gets that copy last,
    // and what it returns is what the page shows.
    return post && this.state.latest({ ...post, isFavourite: this.favourite()?.status === 'success' });
  });

  /**
   * To be called with the film that has just started. Films are compared as objects, so exactly
   * that one goes on and every other one is paused.
   */
  protected pauseOthers(started: FilmComponent): void {
    for (const film of this.films()) if (film !== started) film.pause();
  }
}
