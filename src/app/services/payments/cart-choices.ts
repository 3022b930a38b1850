import { inject, Service, signal } from '@angular/core';

import { Session } from '../session';

/** What a member has chosen for an order, beside what is in it. */
export class OrderChoices {
  /** Where it goes: the first address, until another one is chosen. */
  readonly addressID = signal<number | undefined>(undefined);
  /** Lines of the stores that were ticked or unticked. */
  readonly changedLines = signal<readonly (number | undefined)[]>([]);

  forget(): void {
    this.addressID.set(undefined);
    this.changedLines.set([]);
  }
}

/** The same for the cart, to which members come back until they have paid for it. */
@Service()
export class CartChoices extends OrderChoices {
  constructor() {
    super();
    inject(Session).ended.subscribe(() => this.forget());
  }
}
