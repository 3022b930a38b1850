import { Directive, effect, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular';

/**
 * `<ion-content [appTopOf]="post.id">` begins at its top again when it shows another post: a link may change only the query
 * of the screen already shown.
 */
@Directive({ selector: 'ion-content[appTopOf]' })
export class TopOfDirective {
  readonly appTopOf = input.required<unknown>();

  constructor() {
    const content = inject(IonContent);
    effect(() => {
      this.appTopOf();
      void content.scrollToTop();
    });
  }
}
