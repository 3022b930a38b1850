/*
 * Shows the picture of a QR code, a skeleton while it is loading, or a message when there will be
 * none. The opener makes the loader with `qrCode` and passes it in, so that it can also read the
 * loader's state itself.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton, IonSkeletonText } from '@ionic/angular';

import { IconDirective } from '../../../helpers/icon.directive';
import { AuthenticationService } from '../../../services/authentication.service';
import { LoadedValue, loadedValue } from '../../../services/lists/loaded-value';

/** The source of the picture with the QR code of a text, for `app-qr-code-picture`. Without a text there is none yet. */
export function qrCode(text: () => string | undefined): LoadedValue<string> {
  // `inject` works only in an injection context, so this has to be called from a field initializer
  // or a constructor.
  const authentication = inject(AuthenticationService);
  return loadedValue(text, (shown) => authentication.GetLumavoQRCode(shown));
}

@Component({
  selector: 'app-qr-code-picture',
  imports: [IconDirective, IonButton, IonSkeletonText],
  template: `
    @if (problem() || code().failed()) {
      <div class="dialog-result" role="alert">
        <ion-icon class="dialog-picture" name="warning" />
        <p>{{ problem() || 'Something went wrong. Please try again later.' }}</p>
        @if (!problem()) {
          <ion-button (click)="code().reload()">Try again</ion-button>
        }
      </div>
    } @else if (code()(); as source) {
      <img alt="Image Source" [src]="source" />
    } @else {
      <ion-skeleton-text [animated]="true" />
    }
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }

    img {
      width: 100%;
      max-width: 320px;
      image-rendering: pixelated;
    }

    ion-button {
      margin-top: var(--space-4);
    }

    ion-skeleton-text {
      width: min(100%, 320px);
      height: auto;
      margin: 0 auto;
      aspect-ratio: 1;
      border-radius: var(--radius);
    }
  `,
})
export class QrCodePictureComponent {
  /**
   * The input holds the loader, not the picture: in the template `code()` reads the input and the
   * second call, `code()()`, the loaded source. A `problem` goes before both and hides "Try
   * again", which is offered only for a failed load.
   */
  readonly code = input.required<LoadedValue<string>>();
  /** Why there will be no code. */
  readonly problem = input('');
}
