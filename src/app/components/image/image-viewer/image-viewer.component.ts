/*
 * Shows a post of the kind Image with its pictures, and lets the member like, comment on and share
 * each one. The post is loaded by id with the help of the copy that leftPost finds in
 * openedRecord. Changes to single pictures go through PostState, which works on the whole post, so
 * each change replaces the images list. An effect and the like handler write the results back to
 * openedRecord.
 */
import { Component, computed, effect, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular';
import { catchError, EMPTY, filter } from 'rxjs';

import { ListStateComponent } from '../../../common-components/list-state.component';
import { PictureComponent } from '../../../common-components/picture.component';
import { PlaceholderPostsComponent } from '../../../common-components/placeholder-posts.component';
import { OptionsMenuComponent } from '../../../common-components/post-card/options-menu.component';
import { afterLike, likedAs, PostActions } from '../../../common-components/post-card/post-actions';
import { PostCardComponent } from '../../../common-components/post-card/post-card.component';
import { PostKind, postKinds } from '../../../common-components/post-card/post-kinds';
import { ReactionsComponent } from '../../../common-components/post-card/reactions.component';
import { loadedPost } from '../../../common-components/post-page/shown-post';
import { channelTypeOf } from '../../../helpers/channel-type-of';
import { IconDirective } from '../../../helpers/icon.directive';
import { publicLink } from '../../../helpers/links/public-link';
import { openedRecord } from '../../../helpers/opened-record';
import { postAge } from '../../../helpers/posts/post-date';
import { ChannelType } from '../../../models/channel.model';
import { ImageModel, PostModel } from '../../../models/post.model';
import { Phone } from '../../../native/phone';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { PostState } from '../../../services/post-state';
import { Screens } from '../../../services/screens';
import { Sheets } from '../../../services/sheets';
import { Writings } from '../../../services/writings';
import { showImageComments } from '../../bottom-sheets/imagecomments/imagecomments.component';

/** A gallery: the post, and below it each picture with likes and comments of its own. */
@Component({
  selector: 'app-image-viewer',
  imports: [
    IconDirective,
    IonContent,
    ListStateComponent,
    OptionsMenuComponent,
    PictureComponent,
    PlaceholderPostsComponent,
    PostCardComponent,
    ReactionsComponent,
  ],
  templateUrl: './image-viewer.component.html',
  styles: `
    app-post-card {
      margin-top: var(--space-3);
    }

    app-post-card h2 {
      --lines: none;
    }
  `,
})
export class ImageViewerComponent {
  readonly _postId = input<string>();
  /**
   * Serves only the gallery link in linkTo; whether the kind is marked isSql depends on the type
   * of channel instead.
   */
  readonly _sqlID = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly phone = inject(Phone);
  private readonly screens = inject(Screens);
  private readonly sheets = inject(Sheets);
  private readonly state = inject(PostState);
  private readonly writings = inject(Writings);
  protected readonly actions = inject(PostActions);

  protected readonly shown = loadedPost(this._postId, leftPost);
  /**
   * A post of another kind counts as none: the options are then empty, and the effect below keeps
   * nothing.
   */
  protected readonly post = computed(() => {
    const post = this.shown.post();
    return post?.postType === 'Image' ? post : undefined;
  });

  /**
   * The Image kind with its favourite part taken out, which is put back only for community
   * channels. For other types the spread gets false, which adds nothing.
   */
  protected readonly kind = computed((): PostKind => {
    const { favourite, ...image } = postKinds.Image;
    const type = channelTypeOf(this.post() ?? {});
    return {
      ...image,
      ...(type === ChannelType.community && { favourite }),
      // The first picture of the gallery stands for the post. Without images, or with an empty
      // list, the single image is used.
      shared: (post) => ({ url: this.linkTo(post), imageUrl: (post.images?.[0] ?? post.image)?.url }),
      time: ({ dateCreated }) => postAge(dateCreated),
      isLoud: true,
      isSql: type === ChannelType.store,
    };
  });
  /** The options in the menus of the post and of each picture. All of them act on the post. */
  protected readonly options = computed(() => {
    const post = this.post();
    return post ? this.actions.options(post, this.kind()) : [];
  });

  constructor() {
    // Keeps what the member does to the post, so that it is still there after a reload. Likes of pictures are kept only when
    // accepted.
    effect(() => {
      // While there is no post, id is undefined and nothing is written. leftPost also returns
      // undefined when the record holds another post, so that one is not overwritten. The new
      // values are laid over the kept copy, whose images stay as they were.
      const { id, isLiked, likesCount, commentsCount, isFavourite } = this.post() ?? {};
      const left = id && leftPost(id);
      if (left) openedRecord.keep('post', { ...left, isLiked, likesCount, commentsCount, isFavourite });
    });
  }

  protected openImage({ url }: ImageModel): void {
    this.phone.showPhoto(url, this.post()?.title);
  }

  /** The like shows at once, also when the member opens the gallery again from the post. */
  protected async likeDislikeImage(post: PostModel, picture: ImageModel): Promise<void> {
    const { imageIdentifier } = picture;
    // The new state comes from the picture as it was drawn, and the same isLiked goes to the back
    // end and into the change shown ahead of the answer.
    const { isLiked } = afterLike(picture);
    const body = { isLiked, postID: post.id, imageIdentifier, memberID: String(this.authentication.memberID) };
    const reply = await this.state.tell(post, this.api.AddUpdateLikeImageSql(body), {
      ahead: ({ images }) => ({ images: changed(images, imageIdentifier, likedAs(isLiked)) }),
    });
    // Reads the post again after the wait, so the copy that is kept includes other changes made
    // meanwhile. Without a reply the record stays as it was.
    if (reply) openedRecord.keep('post', this.state.latest(post));
  }

  protected async openImageCommentsSheet(post: PostModel, { imageIdentifier }: ImageModel): Promise<void> {
    // The count is requested only once this has finished. If the request fails or its status is
    // not 'success', the old count stays.
    await showImageComments(this.sheets, this.writings, post.id, imageIdentifier);
    this.api
      .GetImageCommentsCountSql(imageIdentifier)
      .pipe(
        catchError(() => EMPTY),
        filter(({ status }) => status === 'success'),
      )
      .subscribe(({ data: commentsCount }) => {
        // Takes the images as they are when the answer comes. Building on the post passed in could
        // undo a like given in the meantime, because the whole list is replaced.
        const { images } = this.state.latest(post);
        this.state.change(post, { images: changed(images, imageIdentifier, () => ({ commentsCount })) });
      });
  }

  protected shareImage(post: PostModel, { url: imageUrl }: ImageModel): void {
    // Only the preview is that of the chosen picture; the link still leads to the whole post.
    void this.actions.share(post, { ...this.kind(), shared: () => ({ url: this.linkTo(post), imageUrl }) });
  }

  private linkTo({ id, images }: PostModel): string {
    // The presence of images decides, not their number: a list with one picture also gets the
    // gallery link.
    return images ? publicLink.gallery(id, this._sqlID() ?? '') : publicLink.img(id, {});
  }
}

/**
 * Copies the list and the matching picture and leaves the old objects untouched. With the change {
 * commentsCount: 4 }, the picture with this id gets 4 and keeps its other fields, and the rest are
 * passed on as the same objects. A missing list stays undefined.
 */
function changed(images: PostModel['images'], id: string, change: (image: ImageModel) => Partial<ImageModel>) {
  return images?.map((image) => (image.imageIdentifier === id ? { ...image, ...change(image) } : image));
}

/**
 * The post that the screen before has kept for this page. A link keeps none: then there may still be another post, opened
 * earlier.
 */
function leftPost(id: string): PostModel | undefined {
  // The cast checks nothing at run time, so the next line makes sure that the record has a kind
  // and a picture before it is used.
  const post = openedRecord.read('post') as PostModel | undefined;
  const isWhole = !!post?.postType && !!(post.images ?? post.image);
  return isWhole && post.id === id ? post : undefined;
}
