/*
 * Shows an outside player in an iframe that is in the document only while the page is visited.
 * Leaving takes the element out, and the next visit puts the same element back into its band.
 */
import { Component, ElementRef, inject, viewChild } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { IonContent } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { onVisit } from '../../../helpers/pages/on-visit';

/** The player of another company, which ends when the page is left. */
@Component({
  selector: 'app-match-streaming',
  imports: [IonContent],
  template: `
    <ion-content>
      <div #band>
        <iframe
          #player
          title="Stream"
          scrolling="no"
          allow="autoplay; fullscreen"
          allowfullscreen
          [src]="address"
        ></iframe>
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
  /**
   * Angular refuses a plain string as the src of an iframe, so the address is marked as a resource
   * URL. It comes from the environment, not from an input or the route.
   */
  protected readonly address = inject(DomSanitizer).bypassSecurityTrustResourceUrl(environment.streamingPlayerUrl);
  private readonly band = viewChild.required<ElementRef<HTMLElement>>('band');
  private readonly player = viewChild.required<ElementRef<HTMLIFrameElement>>('player');

  constructor() {
    onVisit((visit) => {
      const player = this.player().nativeElement;
      // Taking an iframe out of the document unloads its page, which ends the sound as well.
      // Hiding it would not, and Ionic can keep a page in the document after it was left.
      visit.add(() => player.remove());
      // The player was removed when the member left the page.
      if (!player.isConnected) this.band().nativeElement.append(player);
    });
  }
}
