/*
 * Offers Unfollow and Cancel in a sheet, and turns the way it was closed into a plain yes or no
 * for the caller.
 */
import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { injectOverlay } from '../../../services/overlays';
import { Sheets } from '../../../services/sheets';

/** Asks before the member leaves a store. */
@Component({
  selector: 'app-unfollow',
  imports: [IonButton],
  template: `
    <ion-button expand="block" fill="clear" (click)="sheet.close(true)">Unfollow</ion-button>
    <ion-button expand="block" fill="clear" color="dark" (click)="sheet.close()">Cancel</ion-button>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-5) var(--space-4) calc(var(--space-3) + var(--ion-safe-area-bottom, 0px));
    }
  `,
})
export class UnfollowComponent {
  protected readonly sheet = injectOverlay<boolean>();
}

/**
 * Unfollow closes the sheet with true, Cancel with no value. Comparing with true turns undefined
 * into false, so a sheet closed without an answer leaves the member following.
 */
export async function wantsToUnfollow(sheets: Sheets, store: string): Promise<boolean> {
  const answer: boolean | undefined = await sheets.open(UnfollowComponent, {}, { label: store });
  return answer === true;
}
