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
import { Comments, CommentStore } from './comments';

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
    let count = 0;
    let shown = 0;
    afterRenderEffect(() => {
      const rows = this.rows();
      const written = this.comments().written();
      // It is the last.
      if (written > shown && rows.length > count) {
        rows.at(-1)?.nativeElement.scrollIntoView({ behavior: 'smooth' });
        shown = written;
      }
      count = rows.length;
    });
  }

  protected remover({ memberID }: PostCommentModel): CommentStore['remove'] {
    // Some lists have the id as text.
    const isOwn = !!memberID && String(memberID) === String(this.authentication.memberID);
    return isOwn ? this.comments().store().remove : undefined;
  }

  protected deleteComment(comment: PostCommentModel, remove: NonNullable<CommentStore['remove']>): void {
    void this.deleting.run(async () => {
      if (!(await confirm(this.dialogs, 'Are you sure to delete this comment?'))) return;
      const refused = 'Sorry, unable to delete comment. Please try again';
      await this.comments().reloadAfter(accepted(remove(comment), 'error', refused));
      this.notifications.showSuccess('Comment has deleted successfully');
    });
  }
}
