/*
 * Draws an empty `ion-content`, without state or behaviour of its own.
 */
import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

@Component({
  selector: 'app-counter-component',
  imports: [IonContent],
  template: `<ion-content />`,
})
export class CounterComponent {}
