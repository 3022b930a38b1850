import { Component, DestroyRef, inject, input, output, viewChild } from '@angular/core';

import { afterSending, MessageFieldComponent } from '../../../common-components/message-field.component';
import { accepted } from '../../../helpers/accepted';
import { PostCommentModel } from '../../../models/post-comment.model';
import { AuthenticationService } from '../../../services/authentication.service';
import { unsent } from '../../../services/drafts';
import { oneAtATime } from '../../../services/one-at-a-time';
import { whenShown } from '../../../services/overlays';
import { sentOnce } from '../../../services/sent-once';
import { Comments, isBy, NewComment } from './comments';

const noComment = { commentText: '', memberID: 0, before: 0 };

/** Where a comment is written, at the foot of a sheet. It takes the focus when the sheet has opened. */
@Component({
  selector: 'app-comment-field',
  imports: [MessageFieldComponent],
  template: `
    <app-message-field
      placeholder="Add a comment"
      [busy]="sending.running()"
      [(text)]="newComment"
      (send)="postComment()"
    />
  `,
})
export class CommentFieldComponent {
  readonly comments = input.required<Comments>();
  /** The answer to a comment, which may come when this has gone. */
  readonly sent = output<Promise<unknown>>();
  readonly added = output<NewComment>();

  private readonly authentication = inject(AuthenticationService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly field = viewChild.required(MessageFieldComponent);

  readonly newComment = unsent(() => this.comments().store().about);
  protected readonly sending = oneAtATime();
  /** What was sent last, and how often the member had written the same before. */
  private last = noComment;
  private readonly save = sentOnce(async () => {
    const { data } = await accepted(this.comments().store().list());
    return timesIn(data ?? [], this.last) > this.last.before;
  });

  constructor() {
    whenShown(() => this.field().focus());
  }

  /** The text goes out as it was typed. One that begins with a blank is not sent. */
  protected postComment(): void {
    const { memberID, accountName: commentedBy } = this.authentication;
    const commentText = this.newComment();
    if (!memberID || !/^\S/.test(commentText)) return;
    void this.sending.run(async () => {
      const comment = { commentText, commentedBy, memberID };
      const { about } = this.comments().store();
      const refused = 'Unable to post your comment at this. please try again.';
      if (this.last.commentText !== commentText) {
        this.last = { ...comment, before: timesIn(this.comments().rows(), comment) };
      }
      const answer = this.save(() => accepted(this.comments().store().add(comment), 'warning', refused));
      this.sent.emit(answer);
      await answer;
      this.last = noComment;
      this.newComment.update(afterSending(commentText));
      this.comments().awaited.set(about);
      // The member has closed the sheet meanwhile. A page behind it may show the list.
      if (this.destroyRef.destroyed) this.comments().reload();
      else this.added.emit(comment);
    });
  }
}

function timesIn(
  comments: readonly PostCommentModel[],
  { commentText, memberID }: Omit<NewComment, 'commentedBy'>,
): number {
  return comments.filter((comment) => comment.commentText === commentText && isBy(comment, memberID)).length;
}
