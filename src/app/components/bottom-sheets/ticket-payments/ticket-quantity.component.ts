/*
 * Lets the member type or step to a number of tickets and shows what that number costs. The number
 * lives in the `quantity` model, shared with the parent, while `typed` holds the text of the
 * field, which may differ from it for a while. Limits are checked only in `goNext`, which either
 * shows an error or tells the parent to go on.
 */
import { Component, computed, input, linkedSignal, model, output, signal } from '@angular/core';
import { IonButton, IonInput } from '@ionic/angular';

import { StepperComponent } from '../../../common-components/stepper.component';
import { AcceptDirective } from '../../../helpers/forms/accept.directive';
import { IconDirective } from '../../../helpers/icon.directive';
import { mostTickets, ticketAmounts } from '../../../helpers/payments/ticket-amounts';
import { EventModel } from '../../../models/event.model';

/** How many tickets the member wants, and what they cost. */
@Component({
  selector: 'app-ticket-quantity',
  imports: [AcceptDirective, IconDirective, IonButton, IonInput, StepperComponent],
  templateUrl: './ticket-quantity.component.html',
  styleUrl: './ticket-quantity.component.scss',
})
export class TicketQuantityComponent {
  readonly event = input.required<EventModel>();
  readonly currency = input.required<string>();
  /** At least 1, also while the field is empty. */
  readonly quantity = model.required<number>();
  readonly next = output();

  /**
   * Templates can't reach globals, only members of the class.
   */
  protected readonly String = String;
  /**
   * Starts again from the number whenever that changes, yet can be set on its own while somebody
   * types.
   */
  protected readonly typed = linkedSignal(() => String(this.quantity()));
  protected readonly errorMessage = signal('');

  protected readonly most = computed(() => mostTickets(this.event()));
  /**
   * What is left after this choice: with 5 remaining, 2 chosen leave 3, and 7 chosen leave 0
   * instead of -2.
   */
  protected readonly available = computed(() => Math.max(0, this.event().remainingTickets - this.quantity()));
  /**
   * `ticketPurchase` gets the sum to pay from the same `ticketAmounts`, so what is read here and
   * what is charged agree.
   */
  protected readonly summary = computed(() => {
    const { total, discount, payable } = ticketAmounts(this.event(), this.quantity());
    return [
      { label: 'Sub Total:', amount: total },
      { label: 'Discount:', amount: discount },
      { label: 'Payable:', amount: payable },
    ];
  });

  protected onQtyChange(typed: string): void {
    this.errorMessage.set('');
    // An empty field counts as 1, since Number('') is 0. This has to come before `typed` is set: a
    // changed number resets the linked text, which would undo what was typed.
    this.quantity.set(Math.max(1, Number(typed)));
    // Here the text may stay empty: a 1 that appears at once would stand before what is typed next.
    this.typed.set(typed);
  }

  protected goNext(): void {
    // The text is tested as well as the number, because a typed 0 or 00 has already become 1 in
    // `quantity`. An empty field passes as one ticket.
    const isWrong = /^0+$/.test(this.typed()) || this.quantity() > this.most();
    this.errorMessage.set(isWrong ? 'Please enter correct quantity' : '');
    if (!isWrong) this.next.emit();
  }
}
