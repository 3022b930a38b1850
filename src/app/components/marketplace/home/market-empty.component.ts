import { Component, input } from '@angular/core';

import { FindChannelsComponent } from '../../bottom-sheets/search/find-channels.component';
import { Market } from './market';
import { StoreTileComponent } from './store-tile.component';

/** Stands in for the posts of stores when there are none, and leads to stores that the member may like. */
@Component({
  selector: 'app-market-empty',
  imports: [FindChannelsComponent, StoreTileComponent],
  template: `
    <app-find-channels
      scope="store"
      text="There hasn't been any activity from your store yet, or you haven't followed any yet. Please consider following one of the store."
      (searched)="market().posts.reload()"
    >
      <div class="rail">
        @for (store of market().suggestions.rows(); track store.id) {
          <app-store-tile [store]="store" />
        }
      </div>
    </app-find-channels>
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
}
