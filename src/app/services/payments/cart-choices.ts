import { inject, Service, signal } from '@angular/core';

import { MemberSession } from '../member-session';

/** What a member has chosen for an order, beside what is in it. */
export class OrderChoices {
  /** The delivery address. If undefined, it is the first one. */
  readonly addressID = signal<number | undefined>(undefined);
  /** The lines whose store the member has ticked or unticked. */
  readonly changedLines = signal<readonly (number | undefined)[]>([]);
  private lines: readonly (number | undefined)[] = [];

  /**
   * Keeps the choices for these lines only. If none of them is in the order any more, for instance because they are paid, the
   * choices are deleted.
   */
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

/** The choices for the cart. They are kept until the cart is paid, since members leave it and come back. */
@Service()
export class CartChoices extends OrderChoices {
  constructor() {
    super();
    inject(MemberSession).ended.subscribe(() => this.forget());
  }
}
