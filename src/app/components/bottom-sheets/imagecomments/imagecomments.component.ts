import { Component, inject, input, OnInit } from '@angular/core';

import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Sheets } from '../../../services/sheets';
import { Writings } from '../../../services/writings';
import { commentsIn, pictureComments } from '../comments/comments';
import { CommentsComponent } from '../comments/comments.component';

@Component({
  selector: 'app-imagecomments',
  imports: [CommentsComponent],
  template: '<app-comments [comments]="comments" />',
})
export class ImagecommentsComponent implements OnInit {
  readonly imageIdentifier = input.required<string>();
  readonly postId = input.required<string | number>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly comments = commentsIn(
    () => pictureComments(this.api, this.postId(), this.imageIdentifier()),
    (commentText) => (this.wasSending ? this.comments.reload() : this.append(commentText)),
  );
  /** What was on its way when the sheet opened may be in the list already. */
  private wasSending = false;

  ngOnInit(): void {
    this.wasSending = !!this.comments.newComment().text();
  }

  private append(commentText: string): void {
    const { memberID, accountName: commentedBy } = this.authentication;
    const dateCreated = String(new Date());
    this.comments.add({ commentText, commentedBy, memberID, postID: this.postId(), dateCreated });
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
