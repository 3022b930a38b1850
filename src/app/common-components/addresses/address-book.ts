import { inject, linkedSignal } from '@angular/core';

import { confirm } from '../../components/modals/confirmdialogs.component';
import { accepted } from '../../helpers/accepted';
import { loadedList } from '../../helpers/loaded-list';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { Sheets } from '../../services/sheets';
import { askNewAddress } from './new-address.component';

/** The addresses to which a member can have things sent, for a screen that chooses one: `new AddressBook()`. */
export class AddressBook {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly sheets = inject(Sheets);
  private readonly removing = oneAtATime();

  readonly list = loadedList(
    () => this.authentication.memberID,
    (memberID) => this.api.GetMemberShippingAddress(memberID),
  );
  /** The first one, until the member chooses another. */
  readonly selected = linkedSignal(() => this.list.rows().at(0));

  select(id: number): void {
    this.selected.set(this.list.rows().find((address) => address.id === id));
  }

  async add(): Promise<void> {
    const address = await askNewAddress(this.sheets);
    if (address) this.list.set([address, ...this.list.rows()]);
  }

  async remove(): Promise<void> {
    const address = this.selected();
    if (!address || !(await confirm(this.dialogs, `Are you sure you want to remove address ${address.name}`))) return;
    void this.removing.run(async () => {
      const before = this.list.rows();
      this.list.remove(({ id }) => id === address.id);
      try {
        await accepted(this.api.ManageShippingAddress({ ...address, isActive: false }), 'error');
      } catch (failure) {
        this.list.set(before);
        this.select(address.id ?? 0);
        throw failure;
      }
    });
  }
}
