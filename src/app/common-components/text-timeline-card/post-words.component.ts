import { Component, computed, inject, input } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { DonateButtonComponent } from '../post-card/donate-button.component';

/** The words of a post on their ground, which lead to its screen. */
@Component({
  selector: 'app-post-words',
  imports: [DonateButtonComponent],
  template: `
    @if (post().text) {
      <div class="layers">
        <button
          type="button"
          class="words"
          [class.on-picture]="background()"
          [style.color]="post().textColor"
          [style.background-image]="background()"
          (click)="screens.text(post().id)"
        >
          {{ post().text }}
        </button>
        @if (post().isDonationRequire) {
          <app-donate-button class="strip" contentType="Text" [post]="post()" [contentID]="post().sqlID ?? 0" />
        }
      </div>
    }
  `,
  styles: `
    .words {
      display: grid;
      place-items: center;
      width: 100%;
      min-height: 250px;
      padding: var(--space-6) var(--space-5);
      color: var(--color-text);
      font-size: var(--text-title);
      font-weight: 600;
      line-height: 1.4;
      white-space: pre-line;
      text-wrap: pretty;
      overflow-wrap: anywhere;
      unicode-bidi: plaintext;
      background: var(--color-surface-quiet) center;
    }

    .on-picture {
      text-shadow: 0 0 12px var(--color-backdrop);
    }
  `,
})
export class PostWordsComponent {
  readonly post = input.required<PostModel>();

  protected readonly screens = inject(Screens);
  protected readonly background = computed(() => {
    const { postBackground } = this.post();
    return postBackground ? `url(${JSON.stringify(postBackground)})` : null;
  });
}
