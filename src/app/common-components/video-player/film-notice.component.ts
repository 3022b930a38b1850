import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

/** Lies over a film that does not play, says why, and offers what the member can do about it. */
@Component({
  selector: 'app-film-notice',
  imports: [IonButton],
  template: `
    <p>{{ text() }}</p>
    <ion-button size="small" (click)="act.emit()">{{ action() }}</ion-button>
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      display: grid;
      place-content: center;
      justify-items: center;
      padding: var(--space-2) var(--space-4);
      color: var(--color-on-dark);
      text-align: center;
      text-wrap: balance;
      background: var(--color-veil);
    }

    p {
      margin: 0 0 var(--space-2);
    }
  `,
  host: { role: 'alert' },
})
export class FilmNoticeComponent {
  readonly text = input("This video can't be played now.");
  readonly action = input('Try again');
  readonly act = output();
}
