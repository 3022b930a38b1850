import { computed, inject, WritableSignal } from '@angular/core';

import { confirm } from '../../components/modals/confirmdialogs.component';
import { accepted } from '../../helpers/accepted';
import { MemberShippingAddress } from '../../models/shipping.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList } from '../../services/lists/loaded-list';
import { NotificationService } from '../../services/notification.service';
import { Sheets } from '../../services/sheets';
import { askNewAddress } from './new-address.component';

/** The addresses to which a member can have things sent, for a screen that chooses one. */
export class AddressBook {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly sheets = inject(Sheets);

  readonly memberShippingAddresses = loadedList(
    () => this.authentication.memberID,
    (memberID) => this.api.GetMemberShippingAddress(memberID),
  );
  /** The first address, until the member chooses another one. A choice stays when the list is loaded only after it. */
  readonly selectedShippingAddress = computed(() => {
    const addresses = this.memberShippingAddresses.rows();
    return addresses.find(({ id }) => id === this.chosenID()()) ?? addresses[0];
  });

  constructor(private readonly chosenID: () => WritableSignal<number | undefined>) {}

  select(id: number): void {
    this.chosenID().set(id);
  }

  async showAddressFields(): Promise<void> {
    const address = await askNewAddress(this.sheets);
    // The sheet answers nothing when it was closed, or when nobody knows whether the address was saved: the list tells.
    if (!address) {
      this.memberShippingAddresses.reload();
      return;
    }
    const others = this.memberShippingAddresses.rows().filter(({ id }) => id !== address.id);
    this.memberShippingAddresses.set([address, ...others]);
    this.chosenID().set(address.id);
  }

  async confrimAddressRemove(address: MemberShippingAddress): Promise<void> {
    if (!(await confirm(this.dialogs, `Are you sure you want to remove address ${address.name}`))) return;
    const removal = accepted(this.api.ManageShippingAddress({ ...address, isActive: false }), 'error');
    await this.memberShippingAddresses
      .removeAhead(({ id }) => id === address.id, removal)
      .catch((failure: unknown) => this.notifications.showFailure(failure));
  }
}
