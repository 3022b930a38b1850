/*
 * Shows nothing but a watermark picture; the class holds no state or logic.
 */
import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

@Component({
  selector: 'app-feed-component',
  imports: [IonContent],
  template: `<ion-content><img class="watermark" src="./assets/img/logo.png" alt="" /></ion-content>`,
})
export class FeedComponent {}
