import { Component, input, output } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { ImageModel, PostModel } from '../../models/post.model';
import { Reaction } from './post-kinds';

/** The row of likes, comments and sharing below a post or a picture. What else stands in it comes between the tags. */
@Component({
  selector: 'app-reactions',
  imports: [IconDirective],
  templateUrl: './reactions.component.html',
  styleUrl: './reactions.component.scss',
})
export class ReactionsComponent {
  readonly to = input.required<Pick<PostModel | ImageModel, 'isLiked' | 'likesCount' | 'commentsCount'>>();
  readonly isOutlined = input(false);
  readonly narrow = input<readonly Reaction[]>();
  readonly canShare = input(true);
  readonly like = output();
  readonly comment = output();
  readonly share = output();

  protected isWhole(reaction: Reaction): boolean {
    return !this.narrow()?.includes(reaction);
  }
}
