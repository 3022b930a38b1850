import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

@Component({
  selector: 'app-error',
  imports: [IonContent],
  template: `<ion-content><h4>Error Occured</h4></ion-content>`,
  styles: `
    h4 {
      margin-top: 200px;
      text-align: center;
    }
  `,
})
export class ErrorComponent {}
