import { Component, inject, input } from '@angular/core';
import { IonFabButton } from '@ionic/angular';

import { IconDirective } from '../../../helpers/icon.directive';
import { injectOverlay } from '../../../services/overlays';
import { Sheets } from '../../../services/sheets';
import { writing } from '../../../services/writings';
import { CommentFieldComponent } from './comment-field.component';
import { Comments } from './comments';

/** A sheet with a field for one comment. It closes when that is stored, unless the member has typed more meanwhile. */
@Component({
  selector: 'app-bottom-sheets-comments',
  imports: [CommentFieldComponent],
  template: '<app-comment-field [comments]="comments()" />',
  styles: `
    app-comment-field {
      display: block;
      padding-top: var(--space-4);
    }
  `,
})
export class BottomSheetCommentsComponent {
  readonly comments = input.required<Comments>();

  private readonly sheet = injectOverlay();

  private readonly newComment = writing(
    () => this.comments().store().about,
    () => this.newComment().text() || this.sheet.close(),
  );
}

/** The round button with which members write a comment, on a page that shows `comments` in an `app-comment-list`. */
@Component({
  selector: 'app-comment-box',
  imports: [IconDirective, IonFabButton],
  template: `
    <ion-fab-button aria-label="Write a comment" (click)="openCommentBox()"><ion-icon name="edit" /></ion-fab-button>
  `,
  styles: `
    :host {
      right: var(--space-4);
      bottom: calc(var(--space-4) + var(--ion-safe-area-bottom, 0px));
      z-index: 1;
    }
  `,
  host: { slot: 'fixed' },
})
export class CommentBoxComponent {
  readonly comments = input.required<Comments>();

  private readonly sheets = inject(Sheets);

  protected async openCommentBox(): Promise<void> {
    const comments = this.comments();
    await this.sheets.open(BottomSheetCommentsComponent, { comments }, { label: 'Add a comment' });
    comments.reload();
  }
}
