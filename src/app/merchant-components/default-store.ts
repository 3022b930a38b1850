import { computed, inject, Service } from '@angular/core';

import { OwnedChannel } from '../models/user.model';
import { AuthenticationService } from '../services/authentication.service';

/** The one of the member's stores on which the merchant's area works. The member's record keeps it. */
@Service()
export class DefaultStore {
  private readonly authentication = inject(AuthenticationService);
  // Each change keeps the same object, so `equal` must not take it for unchanged.
  private readonly organization = computed(() => this.authentication.currentUserValue?.organizationInfo, {
    equal: () => false,
  });

  readonly stores = computed(() => this.organization()?.storeChannels ?? []);
  readonly openStores = computed(() => this.stores().filter(({ isActive }) => isActive));
  /** 0 while the merchant is choosing another one. */
  readonly id = computed(() => this.organization()?.defaultChannelID ?? 0);
  /** The merchant has come to the area before, and chosen a store or none. */
  readonly isSettled = computed(() => typeof this.organization()?.defaultChannelID === 'number');
  readonly current = computed(() => this.among(this.stores()));

  among(stores: readonly OwnedChannel[]): OwnedChannel | undefined {
    return stores.find(({ id }) => id === this.id());
  }

  choose({ id, name }: Pick<OwnedChannel, 'id' | 'name'>): void {
    this.authentication.changeMember(({ organizationInfo }) => {
      if (organizationInfo) Object.assign(organizationInfo, { defaultChannelID: id, defaultChannelName: name });
    });
  }

  /** Begins with the first of these, if there is one. */
  chooseFirst(stores: readonly OwnedChannel[]): void {
    const [first] = stores;
    if (first) this.choose(first);
  }

  clear(): void {
    this.choose({ id: 0, name: '' });
  }
}
