import { Component, inject, signal } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { IonContent } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { onVisit } from '../../../helpers/on-visit';

/** The player of another company, which ends when the page is left. */
@Component({
  selector: 'app-match-streaming',
  imports: [IonContent],
  template: `
    <ion-content>
      <div>
        @if (isVisited()) {
          <iframe title="Stream" scrolling="no" allow="autoplay; fullscreen" allowfullscreen [src]="player"></iframe>
        }
      </div>
    </ion-content>
  `,
  styles: `
    div {
      height: 250px;
      background: var(--color-stage);
    }

    iframe {
      width: 100%;
      height: 300px;
      border: 0;
    }
  `,
})
export class MatchStreamingComponent {
  protected readonly player = inject(DomSanitizer).bypassSecurityTrustResourceUrl(environment.streamingPlayerUrl);
  protected readonly isVisited = signal(false);

  constructor() {
    onVisit((visit) => {
      this.isVisited.set(true);
      visit.add(() => this.isVisited.set(false));
    });
  }
}
