import { Component, computed, inject, input } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { IonButton, IonIcon, IonSkeletonText } from '@ionic/angular';
import { map } from 'rxjs';

import { unlessRefused } from '../../../helpers/accepted';
import { AuthenticationService } from '../../../services/authentication.service';

type QrCode = ReturnType<typeof qrCode>;

/** The QR code of a text, for `app-qr-code-picture`. Without a text there is none yet. */
export function qrCode(text: () => string | undefined) {
  const authentication = inject(AuthenticationService);
  const code = rxResource({
    params: text,
    stream: ({ params }) =>
      authentication.GetLumavoQRCode(params).pipe(
        unlessRefused(),
        map(({ data }) => data),
      ),
  });
  return {
    imageSource: computed(() => (code.hasValue() ? code.value() : undefined)),
    failed: computed(() => code.status() === 'error'),
    reload: () => void code.reload(),
  };
}

@Component({
  selector: 'app-qr-code-picture',
  imports: [IonButton, IonIcon, IonSkeletonText],
  template: `
    @if (problem() || code().failed()) {
      <div class="dialog-result" role="alert">
        <ion-icon class="dialog-picture" name="warning" />
        <p>{{ problem() || 'Something went wrong. Please try again later.' }}</p>
        @if (!problem()) {
          <ion-button (click)="code().reload()">Try again</ion-button>
        }
      </div>
    } @else if (code().imageSource(); as source) {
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
  readonly code = input.required<QrCode>();
  /** Why there will be none. */
  readonly problem = input('');
}
