import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { PaymentFlow } from './payment-flow';
import { RequestNoteComponent } from './request-note.component';

/**
 * The end of a payment: what was paid for stands between the tags, and as a `note` what is left to do. Where an earlier one has
 * turned out to have arrived, the member reads just that, and can start again.
 */
@Component({
  selector: 'app-thank-you',
  imports: [IonButton, RequestNoteComponent],
  template: `
    <img [src]="logo" alt="" />
    @if (flow().earlier()) {
      <h3>Your earlier {{ flow().leftToDo() ? 'request' : 'payment' }} has arrived.</h3>
      <div role="alert">
        <p>
          It was for <strong>{{ flow().profile.currency() }} {{ flow().paidSum() }}</strong
          >. Nothing was paid now.
        </p>
        {{ flow().leftToDo() }}
      </div>
    } @else {
      <h3>{{ heading() }}</h3>
      <div role="alert">
        <ng-content />
        <ng-content select="[note]">
          @if (flow().way() === 'request') {
            <app-request-note [flow]="flow()" />
          }
        </ng-content>
      </div>
    }
    @if (wayOn(); as label) {
      <ion-button expand="block" (click)="goOn.emit()">{{ label }}</ion-button>
    }
    @if (flow().earlier() && flow().profile.first === 'start') {
      <ion-button expand="block" fill="clear" (click)="flow().giveUp()">Start again</ion-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-4) var(--space-2);
      text-align: center;
      text-wrap: balance;
      overflow-wrap: anywhere;
    }

    div {
      display: contents;
    }

    img {
      width: 88px;
      height: 88px;
      object-fit: cover;
      border-radius: var(--radius-round);
    }

    h3 {
      font-size: var(--text-title);
      font-weight: 700;
    }

    ion-button {
      align-self: stretch;
      margin-top: var(--space-3);

      + ion-button {
        margin-top: 0;
      }
    }
  `,
})
export class ThankYouComponent {
  readonly flow = input.required<PaymentFlow>();
  readonly heading = input.required<string>();
  /** What the button says that leads on, if there is one. */
  readonly wayOn = input<string>();
  readonly goOn = output();

  protected readonly logo = environment.defaultLogo;
}
