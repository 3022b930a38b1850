/*
 * Shows the default store with a button to change it, or a select to choose one. `among` checks
 * the default store against the offered ones, so the page's list decides which branch appears.
 * Choosing and clearing both go through the shared `DefaultStore`, not through an output, so the
 * page learns of a change from there.
 */
import { Component, inject, input } from '@angular/core';
import { IonSelect, IonSelectOption } from '@ionic/angular';

import { environment } from '../../environments/environment';
import { EmptyStateComponent } from '../common-components/empty-state.component';
import { PictureComponent } from '../common-components/picture.component';
import { IconDirective } from '../helpers/icon.directive';
import { OwnedChannel } from '../models/user.model';
import { DefaultStore } from './default-store';

/** Heads a page about the default store, with what the page adds under its name; without a store the merchant takes one. */
@Component({
  selector: 'app-store-band',
  imports: [EmptyStateComponent, IconDirective, IonSelect, IonSelectOption, PictureComponent],
  template: `
    @if (defaultStore.among(offered()); as store) {
      <app-picture [src]="store.logo" [fallback]="defaultLogo" />
      <div class="names">
        <h2>{{ store.name }}</h2>
        <ng-content />
      </div>
      <button type="button" class="change" (click)="defaultStore.clear()"><ion-icon name="sync" /> Change</button>
    } @else {
      <app-empty-state
        icon="storefront"
        [text]="offered().length ? 'Select your store to begin with' : 'You have no active store'"
      >
        <ion-select
          aria-label="Your store"
          placeholder="Select your store"
          [disabled]="!offered().length"
          [interfaceOptions]="{ header: 'Select Store', translucent: true }"
          (ionChange)="defaultStore.choose($event.detail.value)"
        >
          @for (store of offered(); track store.id) {
            <ion-select-option [value]="store">{{ store.name }}</ion-select-option>
          }
        </ion-select>
      </app-empty-state>
    }
  `,
  styleUrl: './store-band.component.scss',
})
export class StoreBandComponent {
  /**
   * Serves both branches: it is what the default store is matched against and what fills the
   * select. An empty list disables the select and changes the text to say there is no active
   * store.
   */
  readonly offered = input.required<readonly OwnedChannel[]>();

  protected readonly defaultStore = inject(DefaultStore);
  /**
   * Handed to the picture as its fallback, beside the store's own logo.
   */
  protected readonly defaultLogo = environment.defaultLogo;
}
