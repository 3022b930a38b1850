import { Component, input } from '@angular/core';

import { IconDirective } from '../helpers/icon.directive';

/** What a list shows when there is nothing in it: a picture or icon, a sentence and, between the tags, what to do about it. */
@Component({
  selector: 'app-empty-state',
  imports: [IconDirective],
  template: `
    @if (icon(); as name) {
      <ion-icon [name]="name" />
    } @else {
      <img [src]="picture()" alt="" />
    }
    @if (text()) {
      <p>{{ text() }}</p>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: var(--space-4);
      align-items: center;
      padding: var(--space-7) var(--space-5);
      color: var(--color-text-quiet);
      text-align: center;
      overflow-wrap: anywhere;
    }

    img {
      width: min(60%, 220px);
    }

    ion-icon {
      padding: var(--space-5);
      color: var(--color-accent);
      font-size: 48px;
      background: var(--color-accent-soft);
      border-radius: var(--radius-round);
    }

    p {
      max-width: 100%;
      font-size: var(--text-lead);
      text-wrap: balance;
    }
  `,
})
export class EmptyStateComponent {
  readonly text = input('');
  readonly picture = input('./assets/img/common/no_page_w.png');
  readonly icon = input<string>();
}
