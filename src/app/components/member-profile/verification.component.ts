/*
 * Shows one line under a field according to the standing it is given, and asks its parent to start
 * the verification. It holds no state: standing, progress and texts all come in as inputs, and the
 * only thing that goes out is the press of the button. A parent has to pass a new standing for the
 * message to change.
 */
import { Component, input, output } from '@angular/core';
import { IonButton, IonSpinner } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { Standing } from './verified-value';

/** Stands under an e-mail address or phone number: what it lacks to be saved, and the way to verify it. */
@Component({
  selector: 'app-verification',
  imports: [IconDirective, IonButton, IonSpinner],
  template: `
    @switch (standing()) {
      @case ('wrong') {
        <p class="wrong">{{ wrong() }}</p>
      }
      @case ('unverified') {
        <ion-button fill="outline" [disabled]="busy()" (click)="verify.emit()">
          {{ ask() }}
          @if (busy()) {
            <ion-spinner />
          }
        </ion-button>
      }
      @case ('verified') {
        <p class="verified"><ion-icon name="check-circle" />{{ verified() }}</p>
      }
      @case ('taken') {
        <p class="wrong"><ion-icon name="cancel" />{{ taken() }}</p>
      }
    }
  `,
  styles: `
    // With nothing to say it takes no room between the fields.
    :host {
      display: block;
      margin-top: calc(-1 * var(--space-4));
    }

    p,
    ion-button {
      margin: var(--space-2) 0 0;
    }

    p {
      display: flex;
      gap: var(--space-2);
      padding: 0 var(--space-1);
      font-size: var(--text-small);
      line-height: 18px;
    }

    ion-icon {
      flex: none;
      font-size: 18px;
    }

    .wrong {
      color: var(--color-error);
    }

    .verified {
      color: var(--color-success);
    }
  `,
  host: { 'aria-live': 'polite' },
})
export class VerificationComponent {
  /**
   * 'unchanged' has no case in the template, so nothing is rendered for it.
   */
  readonly standing = input.required<Standing>();
  /**
   * Disables the button while a request runs, so a second press can't emit `verify` again.
   */
  readonly busy = input.required<boolean>();
  /** The texts for each standing. `ask` is the text of the button. */
  readonly wrong = input.required<string>();
  readonly ask = input.required<string>();
  readonly verified = input.required<string>();
  readonly taken = input.required<string>();

  /**
   * Carries no value: the parent knows which field this component stands under.
   */
  readonly verify = output();
}
