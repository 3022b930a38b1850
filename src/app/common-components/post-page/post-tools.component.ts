import { booleanAttribute, Component, computed, inject, input, output } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { ChannelModel } from '../../models/channel.model';
import { PostModel } from '../../models/post.model';
import { Option, OptionsMenuComponent } from '../post-card/options-menu.component';
import { PostActions } from '../post-card/post-actions';
import { PostKind } from '../post-card/post-kinds';

/** On the page of a post: its counts and more buttons, which come between the tags, and what the member can do with it. */
@Component({
  selector: 'app-post-tools',
  imports: [IconDirective, OptionsMenuComponent],
  template: `
    <span><ng-content /></span>
    <button
      type="button"
      class="icon-button"
      aria-label="Like"
      [class.liked]="post().isLiked"
      [attr.aria-pressed]="post().isLiked"
      (click)="like.emit()"
    >
      <ion-icon [name]="post().isLiked ? 'favorite-fill' : 'favorite'" />
    </button>
    @if (countLikes()) {
      <strong>{{ post().likesCount }}</strong>
    }
    <button type="button" class="icon-button" aria-label="Share" (click)="actions.share(post(), kind())">
      <ion-icon name="share" />
    </button>
    <ng-content select="button" />
    @if (menu().length) {
      <app-options-menu [options]="menu()" />
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      padding: var(--space-1) var(--space-1) var(--space-1) var(--space-4);
      color: var(--color-text-quiet);
      font-variant-numeric: tabular-nums;
    }

    span {
      flex: 1;
    }

    .liked {
      color: var(--color-accent);
    }

    strong {
      margin-inline: calc(-1 * var(--space-1)) var(--space-2);
      font-weight: 600;
    }
  `,
})
export class PostToolsComponent {
  readonly post = input.required<PostModel>();
  readonly kind = input.required<PostKind>();
  readonly countLikes = input(false, { transform: booleanAttribute });
  /** What the menu offers above the QR code. Without it, there is no menu. */
  readonly options = input<readonly Option[]>();
  /** The channel whose name and logo stand on the QR code. Unless given, those of the author do. */
  readonly channel = input<Pick<ChannelModel, 'name' | 'logo'>>();
  readonly like = output();

  protected readonly actions = inject(PostActions);

  protected readonly menu = computed((): readonly Option[] => {
    const options = this.options();
    const choose = () => this.actions.exportQR(this.post(), this.kind(), this.channel());
    return options ? [...options, { icon: 'qr-code-2', text: 'Scan QR', choose }] : [];
  });
}
