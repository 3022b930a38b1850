import { Component, computed, effect, input, linkedSignal, output } from '@angular/core';
import { timer } from 'rxjs';

import { PictureComponent } from './picture.component';

interface Banner {
  readonly url: string;
  /** Where a tap leads, if anywhere. */
  readonly appUrl?: string | null;
}

/** Milliseconds for which each banner shows. */
const TIME_TO_LOOK = 5000;

/** When each list of banners began to take turns, in milliseconds. A banner that a feed draws anew goes on from there. */
const starts = new WeakMap<readonly Banner[], number>();

function startOf(banners: readonly Banner[]): number {
  const start = starts.get(banners) ?? Date.now();
  starts.set(banners, start);
  return start;
}

/** Wide pictures that lead somewhere. They take turns, and fade into each other. */
@Component({
  selector: 'app-banner',
  imports: [PictureComponent],
  template: `
    <button type="button" [attr.aria-label]="label()" [disabled]="!current()?.appUrl" (click)="open()">
      @for (banner of banners(); track $index) {
        <app-picture [src]="banner.url" [class.current]="banner === current()" />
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
  readonly banners = input.required<readonly Banner[]>();
  /** The member has tapped the banner: the address that it leads to. */
  readonly opened = output<string>();

  private readonly turn = linkedSignal(() => Math.floor((Date.now() - startOf(this.banners())) / TIME_TO_LOOK));
  protected readonly current = computed((): Banner | undefined => this.banners()[this.turn() % this.banners().length]);

  constructor() {
    effect((onCleanup) => {
      if (this.banners().length < 2) return;
      const shownFor = (Date.now() - startOf(this.banners())) % TIME_TO_LOOK;
      const rotation = timer(TIME_TO_LOOK - shownFor, TIME_TO_LOOK).subscribe(() =>
        this.turn.update((last) => last + 1),
      );
      onCleanup(() => rotation.unsubscribe());
    });
  }

  protected open(): void {
    const appUrl = this.current()?.appUrl;
    if (appUrl) this.opened.emit(appUrl);
  }
}
