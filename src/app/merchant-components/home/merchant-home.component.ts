/*
 * Shows the store on which the merchant works, its follower count and some fixed figures. On
 * creation the first open store becomes the default in DefaultStore. From there the choice flows
 * back through computed signals: the default id picks the current store, and its id is the key
 * under which the followers are loaded.
 */
import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent, IonProgressBar, IonSelect, IonSelectOption } from '@ionic/angular';

import { evenIfRefused, noneIfRefused } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { ApiService } from '../../services/api.service';
import { loadedValue } from '../../services/lists/loaded-value';
import { DefaultStore } from '../default-store';
import { StoreBandComponent } from '../store-band.component';

/** The first screen of the merchant's area: the store that it works on, with followers and figures. */
@Component({
  selector: 'app-merchant-home',
  imports: [IconDirective, IonContent, IonProgressBar, IonSelect, IonSelectOption, StoreBandComponent],
  templateUrl: './merchant-home.component.html',
  styleUrl: './merchant-home.component.scss',
})
export class MerchantHomeComponent {
  private readonly api = inject(ApiService);
  private readonly defaultStore = inject(DefaultStore);
  private readonly router = inject(Router);

  protected readonly stores = this.defaultStore.openStores;
  /**
   * Looked up among the open stores only. A default id of 0, or that of a store that is no longer
   * active, finds nothing, and the result is undefined.
   */
  protected readonly currentStore = computed(() => this.defaultStore.among(this.stores()));

  private readonly subscribersModel = loadedValue(
    () => this.currentStore()?.id,
    (id) => this.api.GetAllSubscribersByChannelIDService(id).pipe(evenIfRefused(), noneIfRefused()),
  );
  /**
   * Undefined means that there is no answer to count, so the text stays blank. A null answer
   * counts as none and gives "0 Followers"; a list of three gives "3 Followers".
   */
  protected readonly followers = computed(() => {
    const subscribers = this.subscribersModel();
    return subscribers === undefined ? '' : `${subscribers?.length ?? 0} Followers`;
  });

  protected readonly intervals = [
    'This Month',
    'Last Month',
    'Last 3 Months',
    'Last 6 Months',
    'Last Year',
    'All Time',
  ];
  /** Examples of what will stand here. */
  protected readonly figures = [
    { label: 'Transactions', icon: 'arrow-upward', share: '92.55%', count: '20,456', filled: 0.92, color: 'info' },
    { label: 'Orders', icon: 'arrow-downward', share: '36.21%', count: '1,456', filled: 0.36, color: 'danger' },
    { label: 'Transactions', icon: 'arrow-upward', share: '92.55%', count: '20,456', filled: 0.92, color: 'info' },
  ];

  /**
   * Runs once, after the fields above are set. Without an open store chooseFirst changes nothing,
   * and the default stays as it was.
   */
  constructor() {
    this.defaultStore.chooseFirst(this.stores());
  }

  /** Opens the screen from which the host runs a live sale. */
  goLive(): void {
    void this.router.navigate(['/live-sale-merchant-area']);
  }
}
