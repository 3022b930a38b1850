import { Component, inject, input } from '@angular/core';

import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Sheets } from '../../../services/sheets';
import { Writings } from '../../../services/writings';
import { commentsIn, isBy, pictureComments } from '../comments/comments';
import { CommentsComponent } from '../comments/comments.component';

@Component({
  selector: 'app-imagecomments',
  imports: [CommentsComponent],
  template: '<app-comments [comments]="comments" />',
})
export class ImagecommentsComponent {
  readonly imageIdentifier = input.required<string>();
  readonly postId = input.required<string | number>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly comments = commentsIn(
    () => pictureComments(this.api, this.postId(), this.imageIdentifier()),
    (commentText) => this.show(commentText),
  );

  private show(commentText: string): void {
    const { memberID, accountName: commentedBy } = this.authentication;
    const { add, reload, rows } = this.comments;
    // The list may have been loaded after the comment was stored, and before its answer came. Or the member says the same again.
    if (rows().some((row) => isBy(row, memberID) && row.commentText === commentText)) return reload();
    add({ commentText, commentedBy, memberID, postID: this.postId(), dateCreated: String(new Date()) });
  }
}

/** The comments of one picture of a gallery. The opener reads their number anew afterwards. */
export async function showImageComments(
  sheets: Sheets,
  writings: Writings,
  postId: string | number,
  imageIdentifier: string,
): Promise<void> {
  await sheets.open(ImagecommentsComponent, { postId, imageIdentifier }, { label: 'Comments' });
  await writings.settled();
}
