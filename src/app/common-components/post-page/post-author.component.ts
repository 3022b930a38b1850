import { Component, computed, inject, input } from '@angular/core';

import { postAge } from '../../helpers/posts/post-date';
import { PostModel } from '../../models/post.model';
import { CardHeaderComponent } from '../post-card/card-header.component';
import { PostActions } from '../post-card/post-actions';
import { PostKind } from '../post-card/post-kinds';

/** Who has published the post that a page shows, and when. What stands at the other end comes between the tags. */
@Component({
  selector: 'app-post-author',
  imports: [CardHeaderComponent],
  template: `
    <app-card-header
      [logo]="post().authorImage"
      [name]="post().authorName"
      [time]="age()"
      [isLink]="!!kind()"
      (authorTap)="gotoChannelHome()"
    />
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
    }

    app-card-header {
      flex: 1;
      min-width: 0;
    }
  `,
})
export class PostAuthorComponent {
  readonly post = input.required<PostModel>();
  /** Tells which page the author's name leads to. Without it, the name is no link. */
  readonly kind = input<PostKind>();

  private readonly actions = inject(PostActions);

  protected readonly age = computed(() => postAge(this.post().dateCreated));

  protected gotoChannelHome(): void {
    const kind = this.kind();
    if (kind) this.actions.gotoChannelHome(this.post(), kind);
  }
}
