/*
 * Builds the page of one post from its content id: the post, its channel, the film to play and
 * what the member may watch of it. Most of it is computed from the loaded post, so it has to cope
 * with the time when there is none yet. Playing time is reported to the watch clock while the page
 * is visited. A purchase runs through the paying sheets and comes back to the access object, which
 * then asks the back end again.
 */
import { Component, computed, inject, input, viewChild } from '@angular/core';

import { GlobalConstants } from '../../../environments/environment';
import { shownChannel } from '../../common-components/channels/shown-channel';
import { CardHeaderComponent } from '../../common-components/post-card/card-header.component';
import { DonateButtonComponent } from '../../common-components/post-card/donate-button.component';
import { Option } from '../../common-components/post-card/options-menu.component';
import { PostActions } from '../../common-components/post-card/post-actions';
import { PostKind, postKinds } from '../../common-components/post-card/post-kinds';
import { PostPageComponent } from '../../common-components/post-page/post-page.component';
import { PostToolsComponent } from '../../common-components/post-page/post-tools.component';
import { shownPost } from '../../common-components/post-page/shown-post';
import { InlinePlayerComponent } from '../../common-components/video-player/inline-player.component';
import { publicLink } from '../../helpers/links/public-link';
import { whileVisited } from '../../helpers/pages/while-visited';
import { hashTags } from '../../helpers/posts/hash-tags';
import { PostModel } from '../../models/post.model';
import { Dialogs } from '../../services/dialogs';
import { WatchClock } from '../../services/live/watch-clock';
import { Screens } from '../../services/screens';
import { PayingSheets } from '../bottom-sheets/paying-sheets';
import { contactChannelOwner } from '../modals/contact-channel-owner-modal.component';
import { addToPlaylist } from '../modals/playlist-modal/playlist-modal.component';
import { LivePlayerComponent } from './live-player.component';
import { PaywallComponent } from './paywall.component';
import { videoAccess } from './video-access';

/** One video, for sale or not, or the live stream that a post embeds. */
@Component({
  selector: 'app-video',
  imports: [
    CardHeaderComponent,
    DonateButtonComponent,
    InlinePlayerComponent,
    LivePlayerComponent,
    PaywallComponent,
    PostPageComponent,
    PostToolsComponent,
  ],
  templateUrl: './video.component.html',
  styleUrl: './video.component.scss',
})
export class VideoComponent {
  readonly _contentID = input<string>();
  /** If the post is an event, this address says which of its films to show. */
  readonly _url = input<string>();

  private readonly clock = inject(WatchClock);
  private readonly dialogs = inject(Dialogs);
  private readonly paying = inject(PayingSheets);
  protected readonly actions = inject(PostActions);
  protected readonly screens = inject(Screens);

  protected readonly shown = shownPost(this._contentID);
  /**
   * Follows the author of the shown post, and is asked with undefined until the post is there.
   */
  protected readonly channel = shownChannel(() => this.shown.post()?.authorID).latest;
  /** The video of the post, or the trailer of its event. */
  protected readonly film = computed(() => this.shown.post()?.video ?? this.shown.post()?.event?.video);
  protected readonly url = computed(() => {
    const { video, event } = this.shown.post() ?? {};
    // Links come from anywhere: they only choose among its own films.
    const chosen = [event?.eventvideo, event?.video].find((film) => film?.url === this._url());
    // The post's own video comes first, then the chosen film, then the trailer. An address that
    // fits neither film of the event therefore ends at the trailer, and a post without any film
    // gives an empty string.
    return (video ?? chosen ?? event?.video)?.url ?? '';
  });
  /**
   * Passed as a function, so that another film starts again from unknown access and doesn't
   * inherit the preview or the paywall of the last one.
   */
  protected readonly access = videoAccess(() => this.film()?.customIdentifier);
  protected readonly tags = computed(() => hashTags(this.shown.post()?.tags));

  protected readonly options: Option[] = [
    {
      icon: 'format-list-bulleted',
      text: 'Share',
      choose: () => addToPlaylist(this.dialogs, this.shown.post()?.id ?? ''),
    },
  ];
  protected readonly kind = computed((): PostKind => {
    // Read here and not inside shared(), so that the kind is computed anew when another film is
    // chosen and the link carries its address.
    const url = this.url();
    return {
      ...postKinds.Video,
      shared: ({ id, video }) => ({ url: publicLink.video(id, url), imageUrl: video?.thumbnail }),
    };
  });

  /**
   * Undefined as long as the template shows no inline player, for example while the paywall stands
   * in its place.
   */
  private readonly player = viewChild(InlinePlayerComponent);

  constructor() {
    // Gives the post's sqlID only while the film plays. A pause turns it into undefined, which
    // ends the stay and with it the count.
    const watched = () => (this.player()?.playback().isPlaying() ? this.shown.post()?.sqlID : undefined);
    whileVisited(watched, (post_id, stay) =>
      stay.add(this.clock.start(() => ({ is_live: false, post_type_id: 1, post_id }), { meanwhile: true })),
    );
  }

  protected async buy({ id, authorID }: PostModel, contentID: string): Promise<void> {
    const content = { channelID: authorID, contentID, contentType: 'Video', postID: id };
    // The price is the one of the latest answer about the access, not one from the post.
    await this.paying.buyVideo(content, this.access.latest().price);
    // The outcome of the purchase is read from this global flag, so it can be tested only after
    // the sheets are done. Without it, the access stays as it was.
    if (!GlobalConstants.reloadVideo) return;
    // Cleared before going on, or the next call would take this purchase for its own, even if
    // nothing was paid.
    GlobalConstants.reloadVideo = false;
    // Swaps an offer to buy for the notice that the payment is being checked, then asks the back
    // end at once and again after 5 seconds.
    this.access.onPaid();
  }

  protected contact({ authorID: channelID }: PostModel, contentID: string): void {
    void contactChannelOwner(this.dialogs, { contentID, channelID });
  }
}
