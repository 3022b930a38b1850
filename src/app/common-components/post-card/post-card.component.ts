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
  host: { class: 'timeline-card' },
})
export class PostCardComponent {
  readonly post = input.required<PostModel>();
  readonly kind = input.required<PostKindName>();
  /** Its like waits for the answer. */
  readonly isPin = input(false);
  readonly menuAtFoot = input(false, { transform: booleanAttribute });

  protected readonly actions = inject(PostActions);
  private readonly state = inject(PostState);

  protected readonly latest = computed(() => this.state.latest(this.post()));
  protected readonly look = computed((): PostKind => postKinds[this.kind()]);
  protected readonly time = computed(() => this.look().time(this.post()));

  protected readonly options = computed((): Option[] => {
    const post = this.post();
    const look = this.look();
    const { favourite } = look;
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
      { icon: 'flag', text: 'Report Abuse', choose: () => this.actions.report(post, look) },
      { icon: 'volume-off', text: 'Mute', choose: () => this.actions.mute(post) },
    ];
  });

  protected isWhole(action: 'like' | 'comment' | 'share'): boolean {
    return !this.look().narrow?.includes(action);
  }

  protected like(): void {
    if (this.isPin()) void this.actions.likeWhenAnswered(this.post());
    else this.actions.like(this.post());
  }
}
