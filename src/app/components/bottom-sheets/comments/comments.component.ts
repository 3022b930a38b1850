import { Component, input } from '@angular/core';

import { SheetFrameComponent } from '../sheet-frame.component';
import { CommentFieldComponent } from './comment-field.component';
import { CommentListComponent } from './comment-list.component';
import { Comments } from './comments';

/** What fills a sheet of comments: how many there are, the comments, and the field for another one. */
@Component({
  selector: 'app-comments',
  imports: [CommentFieldComponent, CommentListComponent, SheetFrameComponent],
  template: `
    <app-sheet-frame tall icon="comment" [heading]="'Comments' + comments().countText()">
      <app-comment-list [comments]="comments()" />
      <app-comment-field foot [comments]="comments()" />
    </app-sheet-frame>
  `,
})
export class CommentsComponent {
  readonly comments = input.required<Comments>();
}
