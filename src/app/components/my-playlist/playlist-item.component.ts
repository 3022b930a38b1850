/*
 * Draws one row of a playlist: the picture with its category, the title, the author and a menu
 * with a single entry. The item comes in through `item`, and the choice in the menu goes out
 * through `removed`. The row doesn't take itself away; the parent has to remove the item from its
 * list, and the row goes with it.
 */
import { Component, computed, input, output } from '@angular/core';

import { OptionsMenuComponent } from '../../common-components/post-card/options-menu.component';
import { VideoPictureComponent } from '../../common-components/video-timeline-card/video-picture.component';
import { shortTitle } from '../../helpers/posts/short-title';
import { PlayListItem } from '../../models/playlist.model';

/** A video in a playlist. One that is not there any more leaves nothing. */
@Component({
  selector: 'app-playlist-item',
  imports: [OptionsMenuComponent, VideoPictureComponent],
  template: `
    @if (item().post; as post) {
      <article class="timeline-card">
        @if (post.video; as video) {
          <app-video-picture [post]="post" [video]="video"
            ><span class="badge">{{ video.category }}</span></app-video-picture
          >
          <p>
            <strong>{{ title() }}</strong>
            <small>{{ post.authorName }}</small>
          </p>
          <app-options-menu [options]="options" />
        }
      </article>
    }
  `,
  styles: `
    article {
      display: flex;
      margin-top: var(--space-3);
    }

    app-video-picture {
      flex: none;
      width: 40%;
    }

    // Small pictures leave little room.
    .timeline-card .badge {
      right: var(--space-1);
      bottom: var(--space-1);
      font-size: var(--text-small);
      background: var(--color-accent);
    }

    p {
      flex: 1;
      min-width: 0;
      padding: var(--space-3) 0 var(--space-3) var(--space-3);
      overflow-wrap: anywhere;
    }

    strong {
      color: var(--color-accent);
      font-weight: 600;
    }

    small {
      display: block;
      margin-top: var(--space-1);
      color: var(--color-text-quiet);
      font-size: var(--text-note);
    }
  `,
})
export class PlaylistItemComponent {
  readonly item = input.required<PlayListItem>();
  /**
   * Carries no value, so the parent has to pass on the item that it bound to this row.
   */
  readonly removed = output();

  /**
   * The template shows the title only inside its check for a post, but this expression stands
   * outside that check and has to allow for a missing one itself.
   */
  protected readonly title = computed(() => shortTitle(this.item().post?.title));
  /**
   * One array for the life of the row. The arrow function keeps `this` on the component when the
   * menu calls `choose`, and nothing is emitted before that.
   */
  protected readonly options = [{ icon: 'star', text: 'Remove from Playlist', choose: () => this.removed.emit() }];
}
