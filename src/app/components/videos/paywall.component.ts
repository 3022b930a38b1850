/*
 * Shows the message of a paywall over a picture, with the buttons that its offer allows. It
 * decides nothing itself: access.ts chooses the paywall, and both buttons only emit, so the parent
 * does the buying and the writing.
 */
import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { PictureComponent } from '../../common-components/picture.component';
import { IconDirective } from '../../helpers/icon.directive';
import { Paywall } from './access';

/** Stands in the place of a video whose free preview has ended. */
@Component({
  selector: 'app-paywall',
  imports: [IconDirective, IonButton, PictureComponent],
  template: `
    <div>
      <app-picture fallback="" [src]="picture()" />
      <section role="alert">
        <ion-icon name="lock" />
        <p>{{ paywall().message }}</p>
        @if (paywall().offers !== 'contact') {
          <ion-button (click)="buy.emit()">Buy Video</ion-button>
        }
        @if (paywall().offers !== 'buy') {
          <ion-button fill="outline" (click)="contact.emit()">Contact Community Owner</ion-button>
        }
      </section>
    </div>
  `,
  styles: `
    :host {
      display: block;
      color: var(--color-on-dark);
      background: var(--color-stage);
      container-type: inline-size;
    }

    // As high as the player that was there, with its controls.
    div {
      position: relative;
      display: grid;
      min-height: calc(56.25cqw + var(--target) + 2 * var(--space-1));
    }

    app-picture {
      position: absolute;
      inset: 0;
    }

    section {
      z-index: 1;
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      align-content: center;
      align-items: center;
      justify-content: center;
      padding: var(--space-4);
      text-align: center;
      background: var(--color-veil);
    }

    ion-icon {
      flex-basis: 100%;
      font-size: 32px;
    }

    p {
      flex-basis: 100%;
      text-wrap: balance;
    }

    [fill='outline'] {
      --color: var(--color-on-dark);
      --border-color: var(--color-on-dark);
    }
  `,
})
export class PaywallComponent {
  /**
   * The template asks what the offer is not: 'buy' hides the contact button, 'contact' hides the
   * buy button, and 'both' passes both tests and shows the two.
   */
  readonly paywall = input.required<Paywall>();
  /**
   * May be missing or null; the fallback of the picture is then an empty string.
   */
  readonly picture = input<string | null>();
  /**
   * Carries no value: the parent has to know which video is meant.
   */
  readonly buy = output();
  readonly contact = output();
}
