/*
 * Brings together three sources for one post: detailsOf gives the contents, the kind gives the
 * line about time, and the order says in which sequence the parts stand. It is made for looks of
 * the form 'details'.
 */
import { Component, computed, inject, input } from '@angular/core';

import { PictureComponent } from '../../../common-components/picture.component';
import { PostCardComponent } from '../../../common-components/post-card/post-card.component';
import { PostKind } from '../../../common-components/post-card/post-kinds';
import { ReminderButtonComponent } from '../../../common-components/post-card/reminder-button.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { PostModel } from '../../../models/post.model';
import { Screens } from '../../../services/screens';
import { detailsOf } from './details-of';
import { PostLook } from './post-looks';

/** An event, a job or a video. */
@Component({
  selector: 'app-post-details',
  imports: [IconDirective, PictureComponent, PostCardComponent, ReminderButtonComponent],
  templateUrl: './post-details.component.html',
  styleUrl: './post-details.component.scss',
  host: { '[class.film]': '!!post().video' },
})
export class PostDetailsComponent {
  readonly post = input.required<PostModel>();
  readonly kind = input.required<PostKind>();
  /**
   * Optional in a look, but required here: each look of the form 'details' sets it, and a new one
   * must do so too.
   */
  readonly order = input.required<NonNullable<PostLook['order']>>();

  protected readonly screens = inject(Screens);
  protected readonly details = computed(() => detailsOf(this.post()));
  /**
   * The kind decides the wording: for a short event it is empty, for a video it is the date with
   * the number of views.
   */
  protected readonly time = computed(() => this.kind().time(this.post()));
}
