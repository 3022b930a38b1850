import { Component, inject, input, Signal } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { SharedService } from '../services/shared.service';
import { EmptyStateComponent } from './empty-state.component';
import { PlaceholderRowsComponent } from './placeholder-rows.component';

/**
 * Stands around a loaded list. While it loads, grey rows show, or what is marked as `placeholder`. After a failure, there is a
 * button to try again. If the back end has refused the list, the words of its refusal show.
 */
@Component({
  selector: 'app-list-state',
  imports: [EmptyStateComponent, IonButton, PlaceholderRowsComponent],
  template: `
    @if (list().isLoading()) {
      <ng-content select="[placeholder]"><app-placeholder-rows /></ng-content>
    } @else if (list().failed()) {
      <app-empty-state icon="warning" text="Oops: Something went wrong.">
        <ion-button (click)="tryAgain()">Try again</ion-button>
      </app-empty-state>
    } @else if (list().refusal?.(); as words) {
      <app-empty-state icon="info" [text]="words" />
    } @else {
      <ng-content />
    }
  `,
})
export class ListStateComponent {
  readonly list = input.required<{
    isLoading: Signal<boolean>;
    failed: Signal<boolean>;
    refusal?: Signal<string | undefined>;
    reload: () => void;
  }>();

  private readonly shared = inject(SharedService);

  /** Also tells all others that the network is back: whatever has failed on the page is loaded again, pictures included. */
  protected tryAgain(): void {
    this.list().reload();
    this.shared.onNetworkFound.next();
  }
}
