/*
 * Joins a post with the look that its tab has chosen for it. The look supplies the kind, which
 * says what the post offers, and taps are passed on to the shared actions and screens. The
 * component holds no state and asks for no data itself.
 */
import { Component, computed, inject, input } from '@angular/core';

import { GalleryComponent } from '../../../common-components/image-timeline-card/gallery.component';
import { PostPictureComponent } from '../../../common-components/image-timeline-card/post-picture.component';
import { CardHeaderComponent } from '../../../common-components/post-card/card-header.component';
import { PostActions } from '../../../common-components/post-card/post-actions';
import { PostCardComponent } from '../../../common-components/post-card/post-card.component';
import { postKinds } from '../../../common-components/post-card/post-kinds';
import { PostWordsComponent } from '../../../common-components/text-timeline-card/post-words.component';
import { TimelineCardComponent } from '../../../common-components/timeline-card.component';
import { PostModel } from '../../../models/post.model';
import { DateAgoPipe } from '../../../pipes/date-ago.pipe';
import { Screens } from '../../../services/screens';
import { PostDetailsComponent } from './post-details.component';
import { PostLook } from './post-looks';

/** A post on the page of the channel that has published it. */
@Component({
  selector: 'app-channel-post',
  imports: [
    CardHeaderComponent,
    DateAgoPipe,
    GalleryComponent,
    PostCardComponent,
    PostDetailsComponent,
    PostPictureComponent,
    PostWordsComponent,
    TimelineCardComponent,
  ],
  templateUrl: './channel-post.component.html',
  styleUrl: './channel-post.component.scss',
})
export class ChannelPostComponent {
  readonly post = input.required<PostModel>();
  /**
   * Comes from the parent because the post alone doesn't decide it: the same picture of a
   * community has one look on the tab 'ALL' and another on 'IMAGES'.
   */
  readonly look = input.required<PostLook>();

  protected readonly actions = inject(PostActions);
  protected readonly screens = inject(Screens);
  /**
   * Of the looks in postLooks, only the plain card has no kind of its own. The image kind fills in
   * for it, so that users of this signal need no check for undefined.
   */
  protected readonly kind = computed(() => this.look().kind ?? postKinds.Image);

  /**
   * The kind goes along with the post, since the looks of this page mark theirs with isAtHome.
   */
  protected gotoChannelHome(): void {
    this.actions.gotoChannelHome(this.post(), this.kind());
  }

  /**
   * The second argument repeats the post's id as _postId and names this page as 'channelhome';
   * both are plain values, read from the signal at the moment of the tap.
   */
  protected viewImageGallary(): void {
    this.screens.gallery(this.post(), { _postId: this.post().id, page: 'channelhome' });
  }
}
