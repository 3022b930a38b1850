/*
 * Derives the labels from the post alone, so they change with it. A post with neither category nor
 * tags leaves the host without elements or text, and `:empty` then hides it, padding included.
 */
import { Component, computed, input } from '@angular/core';

import { hashTags } from '../../helpers/posts/hash-tags';
import { PostModel } from '../../models/post.model';

/** What a post is about: its category and its tags. */
@Component({
  selector: 'app-post-labels',
  template: `
    @if (post().category; as category) {
      <strong class="clamped">#{{ category }}</strong>
    }
    @if (tags()) {
      <span class="hash-tags">{{ tags() }}</span>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-3);
      align-items: center;
      padding: 0 var(--space-4) var(--space-3);

      &:empty {
        display: none;
      }
    }

    strong {
      --lines: 2;
      color: var(--color-accent);
      font-weight: 600;
    }
  `,
})
export class PostLabelsComponent {
  readonly post = input.required<PostModel>();

  /**
   * No tags give an empty string, which is falsy, so the template leaves out the span.
   */
  protected readonly tags = computed(() => hashTags(this.post().tags).join(''));
}
