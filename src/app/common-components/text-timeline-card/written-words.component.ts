/*
 * Prints the text of a post and takes its colour and ground from that post through host bindings.
 * A background picture also switches on the class whose shadow sets the letters off from it.
 */
import { Component, computed, input } from '@angular/core';

import { PostModel } from '../../models/post.model';

/** What a text says, on its picture or a plain ground. */
@Component({
  selector: 'app-written-words',
  template: '{{ post().text }}',
  styles: `
    :host {
      display: grid;
      place-items: center;
      min-height: 250px;
      padding: var(--space-6) var(--space-5);
      color: var(--color-text);
      font-size: var(--text-title);
      font-weight: 600;
      line-height: 1.4;
      text-align: center;
      white-space: pre-line;
      text-wrap: pretty;
      overflow-wrap: anywhere;
      background: var(--color-surface-quiet) center;
    }

    :host(.on-picture) {
      text-shadow:
        0 1px 2px var(--color-backdrop),
        0 0 8px var(--color-backdrop),
        0 0 16px var(--color-backdrop);
    }
  `,
  host: {
    '[class.on-picture]': '!!background()',
    '[style.color]': 'post().textColor',
    '[style.background-image]': 'background()',
  },
})
export class WrittenWordsComponent {
  readonly post = input.required<PostModel>();

  protected readonly background = computed(() => {
    // A missing or empty address gives null, which removes the inline style and lets the plain
    // ground of the stylesheet show.
    const { postBackground } = this.post();
    // `JSON.stringify` adds the quotes and escapes those inside, so `a (1).jpg` becomes `url("a
    // (1).jpg")` and its bracket does not end the value.
    return postBackground ? `url(${JSON.stringify(postBackground)})` : null;
  });
}
