import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { Sheets } from '../../../services/sheets';
import { openSearch } from '../../bottom-sheets/search/search.component';
import { Market } from './market';
import { StoreTileComponent } from './store-tile.component';

/** Stands in for the posts of stores when there are none, and leads to stores that the member may like. */
@Component({
  selector: 'app-market-empty',
  imports: [EmptyStateComponent, IonButton, StoreTileComponent],
  template: `
    <app-empty-state
      text="There hasn't been any activity from your store yet, or you haven't followed any yet. Please consider following one of the store."
    >
      <div class="rail">
        @for (store of market().suggestions.rows(); track store.id) {
          <app-store-tile [store]="store" />
        }
      </div>
      <ion-button (click)="openSearchSheet()">Find Stores</ion-button>
    </app-empty-state>
  `,
  styles: `
    .rail {
      max-width: 100%;
      padding: 0;
    }
  `,
})
export class MarketEmptyComponent {
  readonly market = input.required<Market>();

  private readonly sheets = inject(Sheets);

  protected openSearchSheet(): void {
    void openSearch(this.sheets, 'store');
  }
}
