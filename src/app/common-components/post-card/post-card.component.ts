import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { PostModel } from '../../models/post.model';
import { PostState } from '../../services/post-state';
import { CardHeaderComponent } from './card-header.component';
import { Option, OptionsMenuComponent } from './options-menu.component';
import { PostActions } from './post-actions';
import { PostKind, PostKindName, postKinds } from './post-kinds';

/** The frame of all cards that show a post: author and menu above, likes, comments and sharing below. */
@Component({
  selector: 'app-post-card',
  imports: [CardHeaderComponent, IonIcon, OptionsMenuComponent],
  templateUrl: './post-card.component.html',
  styleUrl: './post-card.component.scss',
  host: { class: 'timeline-card', role: 'article' },
})
export class PostCardComponent {
  readonly post = input.required<PostModel>();
  /** Or a kind of the page's own. */
  readonly type = input.required<PostKindName | PostKind>();
  /** Its like waits for the answer. */
  readonly isPin = input(false);
  readonly menuAtFoot = input(false, { transform: booleanAttribute });

  protected readonly actions = inject(PostActions);
  private readonly state = inject(PostState);

  protected readonly latest = computed(() => this.state.latest(this.post()));
  protected readonly kind = computed((): PostKind => {
    const type = this.type();
    return typeof type === 'string' ? postKinds[type] : type;
  });
  protected readonly time = computed(() => this.kind().time(this.post()));

  protected readonly options = computed((): Option[] => {
    const post = this.post();
    const kind = this.kind();
    const { favourite } = kind;
    const { isFavourite } = this.latest();
    return [
      ...(favourite
        ? [
            {
              icon: isFavourite ? 'bookmark-remove' : 'bookmark-add',
              text: isFavourite ? 'Remove from favorite' : 'Add to favorite',
              choose: () => this.actions.changeFavourite(post, favourite),
            },
          ]
        : []),
      { icon: 'flag', text: 'Report Abuse', choose: () => this.actions.openComplainBox(post, kind) },
      ...(kind.isAtHome ? [] : [{ icon: 'volume-off', text: 'Mute', choose: () => this.actions.openBlockedBox(post) }]),
    ];
  });

  protected isWhole(action: 'like' | 'comment' | 'share'): boolean {
    return !this.kind().narrow?.includes(action);
  }

  protected like(): void {
    if (this.isPin()) void this.actions.likeDislikePinPost(this.post());
    else this.actions.likeDislikePost(this.post());
  }
}
