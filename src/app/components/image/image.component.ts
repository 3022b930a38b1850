/*
 * Prepares the page of a single picture: the post is found by its id, and its author's channel
 * follows from the post. The second input decides from which store the comments come. The template
 * gets the post, the channel, the shared actions and a kind whose links suit one picture.
 */
import { Component, inject, input } from '@angular/core';

import { shownChannel } from '../../common-components/channels/shown-channel';
import { PictureComponent } from '../../common-components/picture.component';
import { DonateButtonComponent } from '../../common-components/post-card/donate-button.component';
import { PostActions } from '../../common-components/post-card/post-actions';
import { PostKind, postKinds } from '../../common-components/post-card/post-kinds';
import { PostAuthorComponent } from '../../common-components/post-page/post-author.component';
import { PostLabelsComponent } from '../../common-components/post-page/post-labels.component';
import { PostPageComponent } from '../../common-components/post-page/post-page.component';
import { PostToolsComponent } from '../../common-components/post-page/post-tools.component';
import { shownPost } from '../../common-components/post-page/shown-post';
import { publicLink } from '../../helpers/links/public-link';

/** Links from this page always name a single picture, which is not in the relational database. */
const kind: PostKind = {
  ...postKinds.Image,
  // Without an image, the link is still shared and imageUrl is undefined.
  shared: ({ id, image }) => ({ url: publicLink.img(id, {}), imageUrl: image?.url }),
};

/** One picture, with its comments. Galleries have a viewer of their own. */
@Component({
  selector: 'app-image',
  imports: [
    DonateButtonComponent,
    PictureComponent,
    PostAuthorComponent,
    PostLabelsComponent,
    PostPageComponent,
    PostToolsComponent,
  ],
  templateUrl: './image.component.html',
})
export class ImageComponent {
  readonly _postId = input<string>();
  /** "1": the comments are in the relational database. */
  readonly _sqlID = input<string>();

  protected readonly actions = inject(PostActions);
  protected readonly kind = kind;

  /**
   * A missing _sqlID becomes NaN, which is not 1, so the answer is then false.
   */
  protected readonly shown = shownPost(this._postId, () => Number(this._sqlID()) === 1);
  /**
   * Passed as a function because authorID is undefined until the post is there.
   */
  protected readonly channel = shownChannel(() => this.shown.post()?.authorID).latest;
}
