/*
 * Shows one text post with its author, its words, its tools and the frame for comments. The id
 * comes in as an input, shownPost turns it into the post, and the template draws from that. A post
 * without text keeps its author but gets no words, no tools and no comments.
 */
import { Component, inject, input } from '@angular/core';

import { PostActions } from '../../common-components/post-card/post-actions';
import { PostKind, postKinds } from '../../common-components/post-card/post-kinds';
import { PostAuthorComponent } from '../../common-components/post-page/post-author.component';
import { PostPageComponent } from '../../common-components/post-page/post-page.component';
import { PostToolsComponent } from '../../common-components/post-page/post-tools.component';
import { shownPost } from '../../common-components/post-page/shown-post';
import { WrittenWordsComponent } from '../../common-components/text-timeline-card/written-words.component';
import { publicLink } from '../../helpers/links/public-link';

/** A text that is shared from this page takes its background picture along. */
const kind: PostKind = {
  ...postKinds.Text,
  // Replaces only the sharing of the common kind for texts; the rest comes from the spread above,
  // so this must stand after it.
  shared: ({ id, postBackground }) => ({ url: publicLink.text(id), imageUrl: postBackground }),
};

/** One text, with its comments. */
@Component({
  selector: 'app-textdetail',
  imports: [PostAuthorComponent, PostPageComponent, PostToolsComponent, WrittenWordsComponent],
  template: `
    @let post = shown.post();
    <app-post-page apology="" [shown]="shown" [isWhole]="!!post?.text" [canComment]="!!post?.text">
      @if (post) {
        <app-post-author [post]="post" />
        @if (post.text) {
          <app-written-words [post]="post" />
          <app-post-tools [post]="post" [kind]="kind" (like)="actions.updateVideoLikes(post)">
            {{ post.likesCount }} Likes
          </app-post-tools>
        }
      }
    </app-post-page>
  `,
})
export class TextdetailComponent {
  readonly _postId = input<string>();

  protected readonly actions = inject(PostActions);
  protected readonly kind = kind;

  /**
   * Gets the input itself and not its value, which isn't set yet while the fields are being
   * created.
   */
  protected readonly shown = shownPost(this._postId);
}
