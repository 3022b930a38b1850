import { inject, Service } from '@angular/core';
import { firstValueFrom, Observable } from 'rxjs';

import { showComments } from '../../components/bottom-sheets/comments/post-comments.component';
import { PayingSheets } from '../../components/bottom-sheets/paying-sheets';
import { mute } from '../../components/modals/blocked.component';
import { report } from '../../components/modals/complain-modal.component';
import { showQrCode } from '../../components/modals/qr-code/qr-code.component';
import { share } from '../../components/modals/share/share-modal.component';
import { channelTypeOf } from '../../helpers/channel-type-of';
import { ChannelModel, ChannelType } from '../../models/channel.model';
import { AnnouncementModel, PostModel } from '../../models/post.model';
import { FavoriteContent, PostLike } from '../../models/post-reaction.model';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { PostState } from '../../services/post-state';
import { Screens } from '../../services/screens';
import { SharedService } from '../../services/shared.service';
import { Sheets } from '../../services/sheets';
import { Writings } from '../../services/writings';
import { Option } from './options-menu.component';
import { PostKind } from './post-kinds';

/** What a member can do with a post, wherever it shows. What changes on it lies in `PostState`. */
@Service()
export class PostActions {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly paying = inject(PayingSheets);
  private readonly screens = inject(Screens);
  private readonly shared = inject(SharedService);
  private readonly sheets = inject(Sheets);
  private readonly state = inject(PostState);
  private readonly writings = inject(Writings);

  gotoChannelHome(post: PostModel, { opensStores }: PostKind): void {
    const type = opensStores ? channelTypeOf(post) : ChannelType.community;
    if (type) this.screens.channel(post.authorID, type);
  }

  /** What the menu of a post offers. */
  options(post: PostModel, kind: PostKind): Option[] {
    const { favourite, isLoud, isAtHome } = kind;
    const { isFavourite } = post;
    return [
      ...(favourite
        ? [
            {
              icon: isFavourite ? 'bookmark-remove' : 'bookmark-add',
              text: isFavourite ? 'Remove from favorite' : 'Add to favorite',
              choose: () => this.changeFavourite(post, favourite),
            },
          ]
        : []),
      { icon: 'flag', text: 'Report Abuse', choose: () => this.openComplainBox(post, kind) },
      ...(isLoud || isAtHome ? [] : [{ icon: 'volume-off', text: 'Mute', choose: () => this.openBlockedBox(post) }]),
    ];
  }

  /** The like shows at once. The back end only turns it over, so after an even number of taps the post is as it was. */
  likeDislikePost(post: PostModel, { tellsLike }: Partial<PostKind> = {}): void {
    const { isLiked } = this.state.latest(post);
    void this.state.tell(post, this.turnedLike(post, tellsLike ? { isLiked } : {}), { ahead: afterLike });
  }

  /**
   * For the pages of texts and pictures. There, a like for the post of a store goes to the relational database, which gets the
   * new state.
   */
  updateVideoLikes(post: PostModel): void {
    if (channelTypeOf(post) !== ChannelType.store) return this.likeDislikePost(post);
    const { isLiked } = afterLike(this.state.latest(post));
    const body = { postID: post.id, memberID: String(this.authentication.memberID), isLiked };
    void this.state.tell(post, this.api.LikePostSql(body), { ahead: likedAs(isLiked) });
  }

  /** For the post that the home screen pins: the like shows only after the answer, with the back end's own count. */
  async likeDislikePinPost(post: PostModel): Promise<void> {
    const reply = await this.state.tell(post, this.turnedLike(post));
    if (reply) this.state.change(post, { isLiked: !this.state.latest(post).isLiked, likesCount: reply.data });
  }

  /** Puts the post among the member's favourites, or takes it out. */
  async changeFavourite(post: PostModel, contentType: FavoriteContent['contentType']): Promise<void> {
    const isFavourite = !this.state.latest(post).isFavourite;
    const body = { contentType, contentID: post.id, memberID: this.authentication.memberID };
    const [request, done, refused] = isFavourite
      ? [this.api.SaveFavoriteContent(body), 'has been added to favorite', 'Could not add content to favorite']
      : [
          this.api.RemoveFavoriteContent(body),
          'has been removed from favorite',
          'Could not remove content from favorite',
        ];
    if (!(await this.state.tell(post, request, { refused }))) return;
    this.state.change(post, { isFavourite });
    if (!isFavourite) this.shared.getfavouritesContent();
    this.notifications.showSuccess(`${contentType} ${done}`);
  }

  async openCommentsSheet(post: PostModel, { isSql = false }: Partial<PostKind> = {}): Promise<void> {
    await showComments(this.sheets, this.writings, post.id, isSql);
    const count = this.api[isSql ? 'GetPostCommentsCountSql' : 'GetPostCommentsCount'](post.id);
    const reply = await firstValueFrom(count).catch(() => undefined);
    if (reply?.status === 'success') this.state.countComments(post, reply.data, isSql);
  }

  async share(post: PostModel, kind: PostKind): Promise<void> {
    const content = kind.shared(post);
    if (!content) return;
    const { id, postType, text, title } = post;
    const named = { contentType: postType, contentID: id, title: postType === 'Text' ? text : title };
    await share(this.dialogs, { ...named, desc: 'Lumavo Media', ...content });
  }

  /** The QR code of the link that `share` hands on. */
  async exportQR(post: PostModel, kind: PostKind, channel?: Pick<ChannelModel, 'name' | 'logo'>): Promise<void> {
    const { url } = kind.shared(post) ?? {};
    const { name, logo } = channel ?? { name: post.authorName, logo: post.authorImage };
    if (url) await showQrCode(this.dialogs, { url, community_name: name, community_logo: logo });
  }

  async openComplainBox({ id, title }: PostModel, { report: contentType, reportLink }: PostKind): Promise<void> {
    await report(this.dialogs, { contentType, contentID: id, postTitle: title, postUrl: reportLink(id) });
  }

  async openBlockedBox({ sqlID = 0, authorID, authorName }: PostModel): Promise<void> {
    await mute(this.dialogs, { contentType: 'Post', contentID: sqlID, channelID: authorID, authorName });
  }

  async donate({ id, authorID }: PostModel, contentType: string, contentID: string | number): Promise<void> {
    await this.paying.donate({ channelID: authorID, contentID, contentType, postID: id });
  }

  /** A donation to what an announcement asks for. */
  async support({ id, sqlID = 0 }: PostModel, { authorID }: AnnouncementModel): Promise<void> {
    const content = { channelID: authorID, contentID: sqlID, contentType: 'Announcement', postID: id };
    await this.paying.donate(content, { donate: 'Support' });
  }

  private turnedLike(post: PostModel, state: Pick<PostLike, 'isLiked'> = {}): Observable<Reply<number>> {
    return this.api.LikeDislikePost({ postID: post.id, memberID: String(this.authentication.memberID), ...state });
  }
}

type Likes = Partial<Pick<PostModel, 'isLiked' | 'likesCount'>>;

/** What a tap on the heart changes. The count never goes below zero. */
export function afterLike({ isLiked = false, likesCount = 0 }: Likes) {
  if (!isLiked) return { isLiked: true, likesCount: likesCount + 1 };
  return likesCount > 0 ? { isLiked: false, likesCount: likesCount - 1 } : { isLiked, likesCount };
}

/**
 * For requests that carry the new state. Another tap may have failed, so the count changes only if the post has another state.
 */
export const likedAs = (isLiked: boolean) => (likes: Likes) => (!!likes.isLiked === isLiked ? {} : afterLike(likes));
