import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';

/** A sample of how the videos of a channel could be announced. */
@Component({
  selector: 'app-channel-videos',
  imports: [IconDirective, IonContent],
  template: `
    <ion-content>
      <figure>
        <img alt="" src="./assets/img/common/default-banner2.jpg" />
        <figcaption>
          <h1>Cooking with Saima</h1>
          <p>
            1.3M Views | &nbsp;34M Subscribers
            <ion-icon name="notifications" />
          </p>
        </figcaption>
      </figure>
    </ion-content>
  `,
  styles: `
    figure {
      position: relative;
      margin: 0;
    }

    img {
      display: block;
      width: 100%;
      min-height: 220px;
      object-fit: cover;
    }

    figcaption {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      justify-content: flex-end;
      padding: var(--space-4);
      color: var(--color-on-dark);
      background: var(--color-backdrop);
    }

    h1 {
      font-size: var(--text-title);
      font-weight: 700;
    }

    p {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      margin: var(--space-1) 0 0;
    }

    ion-icon {
      font-size: 20px;
    }
  `,
})
export class ChannelVideosComponent {}
