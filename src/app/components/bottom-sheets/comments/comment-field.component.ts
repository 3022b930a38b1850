/*
 * Sends what the member types as a new comment on whatever the given `Comments` are about. The
 * text and its sending state live in `newComment`, not in the component, so they don't depend on
 * this field staying on the page.
 */
import { Component, inject, input, viewChild } from '@angular/core';

import { MessageFieldComponent } from '../../../common-components/message-field.component';
import { accepted } from '../../../helpers/accepted';
import { PostCommentModel } from '../../../models/post-comment.model';
import { AuthenticationService } from '../../../services/authentication.service';
import { whenShown } from '../../../services/overlays';
import { Comments, isBy } from './comments';

/** Where a comment is written, at the foot of a sheet. It takes the focus when the sheet has opened. */
@Component({
  selector: 'app-comment-field',
  imports: [MessageFieldComponent],
  template: `
    @let newComment = comments().newComment();
    <app-message-field
      placeholder="Add a comment"
      [busy]="newComment.isOnItsWay()"
      [(text)]="newComment.text"
      (send)="postComment()"
    />
  `,
})
export class CommentFieldComponent {
  readonly comments = input.required<Comments>();

  private readonly authentication = inject(AuthenticationService);
  private readonly field = viewChild.required(MessageFieldComponent);

  constructor() {
    whenShown(() => this.field().focus());
  }

  /** The text goes out as it was typed. One that begins with a blank is not sent. */
  protected postComment(): void {
    const { memberID, accountName: commentedBy } = this.authentication;
    const { failed, isLoading, isReloading, newComment, rows, store } = this.comments();
    // Without a member id nobody could be named as the writer. The pattern needs a first character
    // that is no white space, so it turns away an empty text as well.
    if (!memberID || !/^\S/.test(newComment().text())) return;
    const { add, list } = store();
    const refused = 'Unable to post your comment at this. please try again.';
    // Texts of the member's own comments, in the order of the list; a list that is null counts as
    // empty.
    const own = (comments: readonly PostCommentModel[] | null) =>
      (comments ?? []).filter((one) => isBy(one, memberID)).map(({ commentText }) => commentText);
    newComment().send((commentText) => accepted(add({ commentText, commentedBy, memberID }), 'warning', refused), {
      shown: isLoading() || isReloading() || failed() ? undefined : own(rows()),
      // Asks the back end itself, not the list on the page. Comparing both tells whether a comment
      // without an answer was stored after all: `Mine` before and `Mine`, `Lost?` now means that
      // it was.
      stored: async () => own((await accepted(list())).data),
    });
  }
}
