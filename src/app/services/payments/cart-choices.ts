import { inject, Service, signal } from '@angular/core';

import { MemberSession } from '../member-session';

/** What a member has chosen for an order, beside what is in it. */
export class OrderChoices {
  /** Where it goes: the first address, until another one is chosen. */
  readonly addressID = signal<number | undefined>(undefined);
  /** Lines of the stores that were ticked or unticked. */
  readonly changedLines = signal<readonly (number | undefined)[]>([]);
  private lines: readonly (number | undefined)[] = [];

  /** It ends with the lines that it was made for, wherever they are paid: then others lie in the cart. */
  holdFor(lines: readonly (number | undefined)[]): void {
    if (!lines.length) return;
    if (!lines.some((id) => this.lines.includes(id))) this.forget();
    this.lines = lines;
  }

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
    inject(MemberSession).ended.subscribe(() => this.forget());
  }
}
