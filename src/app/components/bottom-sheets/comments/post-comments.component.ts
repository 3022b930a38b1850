import { Component, inject, input } from '@angular/core';

import { ApiService } from '../../../services/api.service';
import { Sheets } from '../../../services/sheets';
import { commentsIn, postComments } from './comments';
import { CommentsComponent } from './comments.component';

@Component({
  selector: 'app-bottom-sheet-post-comment',
  imports: [CommentsComponent],
  template: '<app-comments [comments]="comments" [answers]="answers()" (added)="comments.reload()" />',
})
export class BottomSheetPostCommentComponent {
  readonly postID = input.required<string | number>();
  readonly isSql = input(false);
  readonly answers = input.required<Promise<unknown>[]>();

  private readonly api = inject(ApiService);

  protected readonly comments = commentsIn(() => postComments(this.api, this.postID(), this.isSql()));
}

/**
 * The comments of a post, and a field for another one. The opener reads the number of comments anew afterwards, when all that
 * were written are stored.
 */
export async function showComments(sheets: Sheets, postID: string | number, isSql = false): Promise<void> {
  const answers: Promise<unknown>[] = [];
  await sheets.open(BottomSheetPostCommentComponent, { postID, isSql, answers }, { label: 'Comments' });
  await Promise.allSettled(answers);
}
