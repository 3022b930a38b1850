import { booleanAttribute, Component, computed, inject, input } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { PostState } from '../../services/post-state';
import { CardHeaderComponent } from './card-header.component';
import { OptionsMenuComponent } from './options-menu.component';
import { PostActions } from './post-actions';
import { PostKind, PostKindName, postKinds } from './post-kinds';
import { ReactionsComponent } from './reactions.component';

/** The frame of all cards that show a post: author and menu above, likes, comments and sharing below. */
@Component({
  selector: 'app-post-card',
  imports: [CardHeaderComponent, OptionsMenuComponent, ReactionsComponent],
  templateUrl: './post-card.component.html',
  host: { class: 'timeline-card', role: 'article' },
})
export class PostCardComponent {
  readonly post = input.required<PostModel>();
  /** The name of a kind in `postKinds`, or a kind that only this page has. */
  readonly type = input.required<PostKindName | PostKind>();
  /** The home screen pins this post. Its like shows only after the back end's answer. */
  readonly isPin = input(false);
  readonly menuAtFoot = input(false, { transform: booleanAttribute });

  protected readonly actions = inject(PostActions);
  private readonly state = inject(PostState);

  protected readonly latest = computed(() => {
    const post = this.state.latest(this.post());
    const { commentsCount, commentsCountSql = commentsCount } = post;
    return this.kind().isSql ? { ...post, commentsCount: commentsCountSql } : post;
  });
  protected readonly kind = computed((): PostKind => {
    const type = this.type();
    return typeof type === 'string' ? postKinds[type] : type;
  });
  protected readonly time = computed(() => this.kind().time(this.post()));
  protected readonly options = computed(() => this.actions.options(this.latest(), this.kind()));

  protected like(): void {
    if (this.isPin()) void this.actions.likeDislikePinPost(this.post());
    else this.actions.likeDislikePost(this.post(), this.kind());
  }
}
