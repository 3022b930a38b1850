import { Component, inject, input } from '@angular/core';

import { ApiService } from '../../../services/api.service';
import { Sheets } from '../../../services/sheets';
import { commentsIn, NewComment, pictureComments } from '../comments/comments';
import { CommentsComponent } from '../comments/comments.component';

@Component({
  selector: 'app-imagecomments',
  imports: [CommentsComponent],
  template: '<app-comments [comments]="comments" [answers]="answers()" (added)="append($event)" />',
})
export class ImagecommentsComponent {
  readonly imageIdentifier = input.required<string>();
  readonly postId = input.required<string | number>();
  readonly answers = input.required<Promise<unknown>[]>();

  private readonly api = inject(ApiService);

  protected readonly comments = commentsIn(() => pictureComments(this.api, this.postId(), this.imageIdentifier()));

  protected append(comment: NewComment): void {
    this.comments.add({ ...comment, postID: this.postId(), dateCreated: String(new Date()) });
  }
}

/** The comments of one picture of a gallery. The opener reads their number anew afterwards. */
export async function showImageComments(
  sheets: Sheets,
  postId: string | number,
  imageIdentifier: string,
): Promise<void> {
  const answers: Promise<unknown>[] = [];
  await sheets.open(ImagecommentsComponent, { postId, imageIdentifier, answers }, { label: 'Comments' });
  await Promise.allSettled(answers);
}
