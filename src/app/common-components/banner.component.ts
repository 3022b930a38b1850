import { Component, input, output } from '@angular/core';

import { PictureComponent } from './picture.component';

/** A wide picture that leads somewhere. Where several take turns, they fade into each other. */
@Component({
  selector: 'app-banner',
  imports: [PictureComponent],
  template: `
    <button type="button" [attr.aria-label]="label()" [disabled]="!leads()" (click)="opened.emit()">
      @for (picture of pictures(); track $index) {
        <app-picture [src]="picture" [class.current]="picture === current()" />
      }
    </button>
  `,
  styles: `
    :host {
      display: block;
      aspect-ratio: 9 / 4;
    }

    button {
      position: relative;
      display: block;
      width: 100%;
      height: 100%;
      padding: 0;
      overflow: hidden;
      border-radius: var(--radius-large);
    }

    button:disabled {
      opacity: 1;
    }

    app-picture {
      position: absolute;
      inset: 0;
      opacity: 0;
      transition: opacity 500ms ease;
    }

    .current {
      opacity: 1;
    }
  `,
})
export class BannerComponent {
  readonly label = input('Advert');
  readonly pictures = input.required<readonly string[]>();
  readonly current = input.required<string>();
  readonly leads = input(true);
  readonly opened = output();
}
