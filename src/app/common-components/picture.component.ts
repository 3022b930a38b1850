import { Component, computed, input, linkedSignal } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

/** A picture that loads when it comes near the screen. The element's own size is the picture's. */
@Component({
  selector: 'app-picture',
  imports: [IonSkeletonText],
  host: { '[class.missing]': "state() === 'failed'" },
  template: `
    @if (state() === 'loading') {
      <ion-skeleton-text [animated]="true" />
    }
    <img
      loading="lazy"
      [src]="source()"
      [alt]="alt()"
      [class.waiting]="state() === 'loading'"
      (load)="onLoad()"
      (error)="state.set('failed')"
    />
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      overflow: hidden;
    }

    ion-skeleton-text {
      position: absolute;
      inset: 0;
      height: 100%;
      margin: 0;
      border-radius: 0;
    }

    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    .waiting {
      opacity: 0;
    }
  `,
})
export class PictureComponent {
  readonly src = input.required<string | null | undefined>();
  readonly alt = input('');
  /** Shown when there is no picture, or it can't be loaded. */
  readonly fallback = input('./assets/img/common/no-image-available.jpg');

  protected readonly state = linkedSignal<string | null | undefined, 'loading' | 'shown' | 'failed'>({
    source: this.src,
    computation: (src) => (src ? 'loading' : 'failed'),
  });
  protected readonly source = computed(() => (this.state() === 'failed' ? this.fallback() : this.src()));

  /** The picture shown instead of a missing one loads, too. */
  protected onLoad(): void {
    if (this.state() === 'loading') this.state.set('shown');
  }
}
