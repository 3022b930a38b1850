import { computed, inject, Service } from '@angular/core';

import { OwnedChannel } from '../models/user.model';
import { AuthenticationService } from '../services/authentication.service';

/** The one of the member's stores on which the merchant's area works. The member's record keeps it. */
@Service()
export class DefaultStore {
  private readonly authentication = inject(AuthenticationService);
  private readonly organization = computed(() => this.authentication.currentUserValue?.organizationInfo);

  readonly stores = computed(() => this.organization()?.storeChannels ?? []);
  /** 0 while the merchant is choosing another one. */
  readonly id = computed(() => this.organization()?.defaultChannelID ?? 0);
  readonly current = computed(() => this.stores().find(({ id }) => id === this.id()));

  choose({ id, name }: Pick<OwnedChannel, 'id' | 'name'>): void {
    this.authentication.changeMember(({ organizationInfo }) => {
      if (organizationInfo) Object.assign(organizationInfo, { defaultChannelID: id, defaultChannelName: name });
    });
  }

  clear(): void {
    this.choose({ id: 0, name: '' });
  }
}
