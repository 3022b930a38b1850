import { booleanAttribute, Component, computed, input, linkedSignal } from '@angular/core';

import { environment } from '../../environments/environment';
import { whenOnline } from '../services/when-online';

/** Width by height of pictures that were shown before: a list that draws its rows anew keeps their height. */
const ratios = new Map<string, number>();

/** A picture that loads when it comes near the screen. It fills this element, whose size comes from the styles around it. */
@Component({
  selector: 'app-picture',
  host: {
    '[class.missing]': 'source() !== src()',
    '[class.waiting]': '!!source() && !state().isLoaded',
    '[style.aspect-ratio]': 'ratio()',
    '[style.--meanwhile]': 'standIn() && `url(${standIn()}) center / cover`',
  },
  template: `
    @if (source(); as source) {
      <img
        #img
        loading="lazy"
        [src]="source"
        [alt]="alt()"
        (load)="onLoad(img)"
        (error)="state.set({ at: state().at + 1, isLoaded: false })"
      />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      overflow: hidden;
    }

    :host(.waiting) {
      background: var(--meanwhile, var(--color-line));
    }

    // The loading animation starts only after a second: it would slow down a list that is being scrolled.
    :host(.waiting)::before {
      --loader: url('/assets/img/common/red-loader.gif');
      position: absolute;
      inset: 0;
      background: var(--meanwhile, var(--loader) center / min(48px, 50%) no-repeat);
      visibility: hidden;
      animation: show 1ms 1s forwards;
      content: '';

      @media (prefers-reduced-motion: reduce) {
        --loader: url('/assets/img/common/red-loader-still.gif');
      }
    }

    @keyframes show {
      to {
        visibility: visible;
      }
    }

    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: var(--fit, cover);
    }

    :host(.waiting) img {
      opacity: 0;
    }
  `,
})
export class PictureComponent {
  readonly src = input.required<string | null | undefined>();
  readonly alt = input('');
  /** Shown when there is no picture, or it can't be loaded; of several, the first that can. */
  readonly fallback = input<string | readonly string[]>('./assets/img/common/no-image-available.jpg');
  /**
   * Shown while the picture loads, in place of the loading animation. If `fallback` is the default logo, it shows meanwhile, too.
   */
  readonly meanwhile = input<string>();
  /** The element takes the proportions of the picture. */
  readonly natural = input(false, { transform: booleanAttribute });
  /** The width divided by the height of a `natural` picture, as a guess until it has loaded. */
  readonly shape = input(3 / 2);

  protected readonly standIn = computed(
    () => this.meanwhile() ?? (this.fallback() === environment.defaultLogo ? environment.defaultLogo : undefined),
  );
  /** The addresses to try one after the other. Those that have failed are tried again only when the network is back. */
  private readonly sources = computed(() => [...new Set([this.src(), this.fallback()].flat())].filter((url) => !!url), {
    // An empty address that comes late changes nothing, and must not start the loading anew.
    equal: (one, other) => one.join() === other.join(),
  });
  protected readonly state = linkedSignal({
    source: this.sources,
    computation: () => ({ at: 0, isLoaded: false }),
  });
  protected readonly source = computed(() => this.sources()[this.state().at]);
  protected readonly ratio = computed(() => {
    this.state();
    return this.natural() ? (ratios.get(this.source() ?? '') ?? this.shape()) : undefined;
  });

  constructor() {
    whenOnline(() => {
      if (!this.state().at) return;
      // Tries the picture again without showing it: if it fails again, nothing flickers.
      const picture = new Image();
      // If the page shows the picture already, its `load` event doesn't come again, and `isLoaded: false` would hide it for good.
      picture.onload = () => this.state().at && this.state.set({ at: 0, isLoaded: false });
      picture.src = this.sources()[0] ?? '';
    });
  }

  protected onLoad({ naturalWidth, naturalHeight }: HTMLImageElement): void {
    ratios.set(this.source() ?? '', naturalWidth / naturalHeight);
    this.state.update(({ at }) => ({ at, isLoaded: true }));
  }
}
