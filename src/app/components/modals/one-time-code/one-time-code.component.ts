import { Component, effect, input, viewChild } from '@angular/core';
import { IonInputOtp } from '@ionic/angular';

import { latinDigits } from '../../../helpers/forms/typed-number';
import { whenShown } from '../../../services/overlays';
import { OneTimeCode } from './one-time-code';

/** The boxes for a one-time code and, after a minute, the way to another one. */
@Component({
  selector: 'app-one-time-code',
  imports: [IonInputOtp],
  template: `
    <ion-input-otp
      pattern="\\p{Nd}"
      [value]="otp().code()"
      (ionInput)="otp().code.set(latinDigits($event.detail.value ?? ''))"
    />
    <div role="status">
      @if (otp().news(); as news) {
        <p class="news">{{ news }}</p>
      }
    </div>
    @if (!otp().news()) {
      <p class="quiet">
        @if (otp().resendCounter()) {
          Resend in {{ otp().resendCounter() }} {{ unit() }}
        } @else {
          Didn't receive the code? <button type="button" class="link" (click)="otp().sendOtp()">Resend</button>
        }
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }

    p {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      justify-content: center;
      min-height: var(--target);
    }

    .news {
      color: var(--color-success);
      font-size: var(--text-note);
      line-height: 1.3;
    }
  `,
})
export class OneTimeCodeComponent {
  readonly otp = input.required<OneTimeCode>();
  /** The word after the number of seconds. */
  readonly unit = input('');

  protected readonly latinDigits = latinDigits;
  private readonly boxes = viewChild.required(IonInputOtp);

  constructor() {
    const focus = () => void this.boxes().setFocus();
    effect(() => {
      // The first code, or another one after a refusal. The boxes themselves are drawn in the next frame.
      if (!this.otp().code()) requestAnimationFrame(focus);
    });
    whenShown(focus);
  }
}
