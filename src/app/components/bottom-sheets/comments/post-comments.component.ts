import { Component, inject, input } from '@angular/core';

import { ApiService } from '../../../services/api.service';
import { Sheets } from '../../../services/sheets';
import { Writings } from '../../../services/writings';
import { commentsIn, postComments } from './comments';
import { CommentsComponent } from './comments.component';

@Component({
  selector: 'app-bottom-sheet-post-comment',
  imports: [CommentsComponent],
  template: '<app-comments [comments]="comments" />',
})
export class BottomSheetPostCommentComponent {
  readonly postID = input.required<string | number>();
  readonly isSql = input(false);

  private readonly api = inject(ApiService);

  protected readonly comments = commentsIn(() => postComments(this.api, this.postID(), this.isSql()));
}

/**
 * Shows the comments of a post, and a field for another one. It ends only when what was written is stored, since the opener then
 * asks for the number of comments.
 */
export async function showComments(
  sheets: Sheets,
  writings: Writings,
  postID: string | number,
  isSql = false,
): Promise<void> {
  await sheets.open(BottomSheetPostCommentComponent, { postID, isSql }, { label: 'Comments' });
  await writings.settled();
}
