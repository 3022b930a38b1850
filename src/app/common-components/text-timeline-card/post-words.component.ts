/*
 * Puts the text of a post inside a button that opens its screen. The donation button is a sibling
 * of that button, not a child, so a tap on it does not open the post as well. A post without text
 * draws nothing, not even the donation button.
 */
import { Component, inject, input } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { DonateButtonComponent } from '../post-card/donate-button.component';
import { WrittenWordsComponent } from './written-words.component';

/** The words of a post on their ground, which lead to its screen. */
@Component({
  selector: 'app-post-words',
  imports: [DonateButtonComponent, WrittenWordsComponent],
  template: `
    @if (post().text) {
      <div class="layers">
        <button type="button" class="picture" (click)="screens.text(post().id)">
          <app-written-words [post]="post()" />
        </button>
        @if (post().isDonationRequire) {
          <app-donate-button class="strip" contentType="Text" [post]="post()" [contentID]="post().sqlID ?? 0" />
        }
      </div>
    }
  `,
  styles: `
    // Keeps the last line above the button for donations.
    .layers:has(.strip) app-written-words {
      padding-bottom: calc(var(--space-5) + var(--target));
    }
  `,
})
export class PostWordsComponent {
  /**
   * Two ids are in use: `id` opens the screen, and `sqlID`, or 0 without one, goes to the donation
   * button.
   */
  readonly post = input.required<PostModel>();

  protected readonly screens = inject(Screens);
}
