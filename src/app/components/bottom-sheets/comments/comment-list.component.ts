/*
 * Shows the comments, scrolls to the one the member has just written, and deletes the member's own
 * after a confirmation. The rows and the store come from the `Comments` input, which the comment
 * field shares: sending sets `awaited` there, and the effect here clears it once the new row is
 * rendered. A deleted row is first taken off the list, which is then loaded again.
 */
import { afterRenderEffect, Component, ElementRef, inject, input, viewChildren } from '@angular/core';

import { environment } from '../../../../environments/environment';
import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../common-components/list-state.component';
import { accepted } from '../../../helpers/accepted';
import { IconDirective } from '../../../helpers/icon.directive';
import { PostCommentModel } from '../../../models/post-comment.model';
import { DateAgoPipe } from '../../../pipes/date-ago.pipe';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { NotificationService } from '../../../services/notification.service';
import { oneAtATime } from '../../../services/one-at-a-time';
import { confirm } from '../../modals/confirmdialogs.component';
import { Comments, CommentStore, isBy } from './comments';

/** Comments, the member's own with a way to delete them. */
@Component({
  selector: 'app-comment-list',
  imports: [DateAgoPipe, EmptyStateComponent, IconDirective, ListStateComponent],
  templateUrl: './comment-list.component.html',
  styleUrl: './comment-list.component.scss',
})
export class CommentListComponent {
  readonly comments = input.required<Comments>();

  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly rows = viewChildren<ElementRef<HTMLElement>>('row');

  protected readonly avatar = environment.defaultAvatar;
  protected readonly deleting = oneAtATime();

  constructor() {
    // Number of rows at the last run of the effect. With 2 rows, setting `awaited` alone does
    // nothing, as 2 is not more than 2; when the list comes back with 3, the last row scrolls into
    // sight.
    let count = 0;
    afterRenderEffect(() => {
      const rows = this.rows();
      const { awaited, store } = this.comments();
      // The member's new comment is the last row.
      if (awaited() === store().about && rows.length > count) {
        rows.at(-1)?.nativeElement.scrollIntoView({ behavior: 'smooth' });
        awaited.set('');
      }
      // Has to come after the comparison, and in every run: after a deletion the lower number is
      // what the next comment is measured against.
      count = rows.length;
    });
  }

  /**
   * Gives undefined for comments of others, and also for own ones where the store has no `remove`,
   * as with pictures. The stores define it as an arrow function, so it works detached from its
   * store.
   */
  protected remover(comment: PostCommentModel): CommentStore['remove'] {
    return isBy(comment, this.authentication.memberID) ? this.comments().store().remove : undefined;
  }

  protected deleteComment(comment: PostCommentModel, remove: NonNullable<CommentStore['remove']>): void {
    void this.deleting.run(async () => {
      if (!(await confirm(this.dialogs, 'Are you sure to delete this comment?'))) return;
      const refused = 'Sorry, unable to delete comment. Please try again';
      const comments = this.comments();
      // Compared as text, because a list that was loaded again has new objects for the same
      // comments. Taken from the row as it is shown, with its date, which the stores blank only in
      // the copy they send.
      const gone = JSON.stringify(comment);
      const removal = accepted(remove(comment), 'error', refused).then(() =>
        // Where the back end refuses a list that is empty now, loading it again would keep the last one.
        comments.remove((row) => JSON.stringify(row) === gone),
      );
      await comments.reloadAfter(removal);
      // Reached only if the removal and the reload did not reject.
      this.notifications.showSuccess('Comment has deleted successfully');
    });
  }
}
