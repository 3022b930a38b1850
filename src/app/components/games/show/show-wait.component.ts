/*
 * Fills the screen with a logo and either a waiting text or an error, and passes the member's taps
 * on to the parent without acting on them.
 */
import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { IconDirective } from '../../../helpers/icon.directive';

/** Shows until the app knows what is on. */
@Component({
  selector: 'app-show-wait',
  imports: [IconDirective, IonButton],
  template: `
    <button type="button" class="icon-button" aria-label="Close" (click)="leave.emit()">
      <ion-icon name="close" />
    </button>
    <img [src]="logo" alt="" />
    <p role="status">{{ failed() ? 'Oops: Something went wrong.' : 'Please wait...' }}</p>
    @if (failed()) {
      <ion-button (click)="retry.emit()">Try again</ion-button>
    }
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      gap: var(--space-4);
      align-items: center;
      padding-top: calc(35dvh - 148px);
      color: var(--color-on-dark);
      font-size: var(--text-lead);
    }

    img {
      height: 256px;
    }

    button {
      position: absolute;
      top: calc(var(--ion-safe-area-top, 0px) + var(--space-2));
      right: var(--space-2);
    }
  `,
})
export class ShowWaitComponent {
  /**
   * Changes the text and adds the "Try again" button. The close button is there in both states, so
   * a member can leave a search that takes long.
   */
  readonly failed = input(false);
  /**
   * Does not reset failed: the parent has to do that when it searches again, or the error stays.
   */
  readonly retry = output();
  readonly leave = output();

  protected readonly logo = environment.gameShowLogo;
}
