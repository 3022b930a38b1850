/*
 * Shows a fixed line of text in an Ionic page, without inputs or state.
 */
import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

@Component({
  selector: 'app-videos-list',
  imports: [IonContent],
  template: '<ion-content><p>videos works!</p></ion-content>',
  styles: `
    p {
      margin: var(--space-4);
    }
  `,
})
export class VideosListComponent {}
