/*
 * Shows the stored comments of a live session and sends new ones, first to the API and then to the
 * session's hub. `storeOf` adapts the live session endpoints to the `CommentStore` that the shared
 * comment list works with. `postComment` takes the text from that shared state, stores it through
 * the same adapter and tells the hub only after the API has accepted it.
 */
import { afterRenderEffect, Component, ElementRef, inject, input, viewChild } from '@angular/core';
import { map } from 'rxjs';

import { MessageFieldComponent } from '../../../common-components/message-field.component';
import { accepted } from '../../../helpers/accepted';
import { HubConnection, tellHub } from '../../../helpers/live/hub-connection';
import { LiveSessionCommentModel } from '../../../models/live-session.model';
import { PostCommentModel } from '../../../models/post-comment.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { NotificationService } from '../../../services/notification.service';
import { whenShown } from '../../../services/overlays';
import { Sheets } from '../../../services/sheets';
import { CommentListComponent } from '../comments/comment-list.component';
import { commentsIn, CommentStore } from '../comments/comments';
import { SheetFrameComponent } from '../sheet-frame.component';

/** The comments on a live session as they were stored when the sheet opened, and a field for another one. */
@Component({
  selector: 'app-live-session-comments',
  imports: [CommentListComponent, MessageFieldComponent, SheetFrameComponent],
  template: `
    <app-sheet-frame tall heading="Comments">
      <app-comment-list [comments]="comments" />
      <app-message-field
        foot
        placeholder="Add a comment"
        [maxlength]="200"
        [busy]="comments.newComment().isOnItsWay()"
        [(text)]="comments.newComment().text"
        (send)="postComment()"
      />
    </app-sheet-frame>
  `,
})
export class LiveSessionCommentsComponent {
  /** The stream id. */
  readonly sessionID = input.required<string>();
  /**
   * Supplied by the opener; this component sends through it and neither starts nor stops it.
   */
  readonly connection = input.required<HubConnection>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  private readonly field = viewChild.required(MessageFieldComponent);

  /**
   * The second callback is where `ImagecommentsComponent` shows a comment just written. Here it
   * does nothing, so the list stays as it was loaded.
   */
  protected readonly comments = commentsIn(
    () => this.storeOf(this.sessionID()),
    () => undefined,
  );

  constructor() {
    // Fetched here because `inject` would fail inside the callbacks below, which run outside the
    // injection context.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The field is a required view child, and reading it before the view exists would throw; hence
    // the wait until the sheet is shown.
    whenShown(() => this.field().focus());
    // Reading `rows` makes this run again when the list changes, after the new items are in the
    // DOM. With an empty list there is nothing to scroll to.
    afterRenderEffect(() => {
      if (this.comments.rows().length) host.querySelector('li:last-child')?.scrollIntoView();
    });
  }

  protected postComment(): void {
    const newComment = this.comments.newComment();
    // Text of nothing but spaces counts as empty and ends here, before anything is sent.
    if (!newComment.text().trim()) return this.notifications.showWarning('Enter Comment!');
    const { memberID, memberName: commentedBy } = this.authentication;
    const { add } = this.comments.store();
    newComment.send(async (commentText) => {
      // A refused answer throws here, so the hub hears nothing of a comment that was not stored.
      await accepted(add({ commentText, commentedBy, memberID }));
      // The comment is stored by now, so sending does not wait for the hub's answer.
      void tellHub(this.connection(), 'SendMessage', commentedBy, commentText, this.sessionID());
    });
  }

  private storeOf(live_session_id: string): CommentStore {
    return {
      about: `session ${live_session_id}`,
      // A reply without data becomes an empty list, while its status and message pass through
      // unchanged.
      list: () =>
        this.api
          .GetLiveSessionComments(live_session_id)
          .pipe(map((reply) => ({ ...reply, data: (reply.data ?? []).map(asPostComment) }))),
      // The API wants the account id, which is read here; the `memberID` that `postComment` passes
      // along is not used.
      add: ({ commentText: comment, commentedBy: commentedByUser }) => {
        const { accountID: user_id } = this.authentication;
        return this.api.InsertUpdateLiveSessionComments({ comment, commentedByUser, user_id, live_session_id });
      },
    };
  }
}

/** `app-comment-list` takes only comments on posts. */
function asPostComment({ comment, commentedByUser = '' }: LiveSessionCommentModel): PostCommentModel {
  // Both ids are required by the model but not taken from a live session comment, so they are 0.
  // For example, "Greetings!" by Omar becomes `commentText` "Greetings!", `commentedBy` "Omar"; a
  // missing name becomes empty text.
  return { commentText: comment, commentedBy: commentedByUser, memberID: 0, postID: 0 };
}

export async function showSessionComments(sheets: Sheets, sessionID: string, connection: HubConnection): Promise<void> {
  await sheets.open(LiveSessionCommentsComponent, { sessionID, connection }, { label: 'Comments' });
}
