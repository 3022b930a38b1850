import { Component, inject, input } from '@angular/core';
import { IonContent, NavController } from '@ionic/angular';

/** The frame of the pages around an account, from sign-in to the links in e-mails. */
@Component({
  selector: 'app-account-page',
  imports: [IonContent],
  template: `
    <ion-content>
      <div class="page">
        <img src="./assets/img/logo.png" alt="Lumavo" width="150" height="36" />
        <h1>{{ heading() }}</h1>
        <ng-content />
      </div>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }

    ion-content {
      --background: radial-gradient(130% 280px at 50% 0, var(--glow, var(--color-accent-soft)), transparent)
        var(--color-surface);
    }

    .page {
      --inset: 0px;
      display: flex;
      flex-direction: column;
      gap: var(--space-2);
      box-sizing: border-box;
      max-width: 420px;
      min-height: 100%;
      margin: 0 auto;
      padding: var(--space-above, clamp(var(--space-5), 9dvh, 96px)) var(--space-5) var(--space-4);
    }

    img {
      align-self: center;
      margin-bottom: clamp(var(--space-4), 4dvh, var(--space-6));
    }

    h1 {
      font-size: var(--text-display);
      font-weight: 700;
      letter-spacing: -0.02em;
      text-align: center;
      text-wrap: balance;
    }
  `,
})
export class AccountPageComponent {
  readonly heading = input.required<string>();

  constructor() {
    // The pages below this one stay alive. 'root' removes them, so that the next member does not find those of the last one.
    inject(NavController).setDirection('root', true);
  }
}
