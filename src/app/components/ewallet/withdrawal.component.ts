/*
 * Tells the member what has become of a withdrawal. The status of the request is looked up in
 * states, and the entry found there gives the colour, the sentence and the optional lines for
 * remarks and contact. The template fills that entry with the amount and remarks of the request.
 * Pressing the button only emits contact; what follows is up to the parent.
 */
import { Component, computed, input, output } from '@angular/core';

import { eMarketplacestatus as Status } from '../../models/marketplace-status.model';
import { RedeemRequestModel } from '../../models/wallet.model';

/** The state of a withdrawal that waits like a pending one. `eMarketplacestatus` has no name for it. */
const WAITING = 34;

/**
 * The tone is also the CSS class of the box, so a new tone needs a rule in the styles.
 */
interface Told {
  readonly tone: 'waiting' | 'rejected' | 'approved';
  readonly text: (amount: number) => string;
  /** The words in front of the back end's remarks. */
  readonly remarks?: string;
  /** The words in front of the button that leads to the support. */
  readonly contact?: string;
}

/**
 * Shared by two states: Pending spreads it and adds the contact line, the other takes it
 * unchanged.
 */
const waiting: Told = {
  tone: 'waiting',
  text: (amount) => `You have requested to withdraw Rs. ${amount} which is waiting for approval`,
  remarks: 'Status: ',
};
const states: Partial<Record<number, Told>> = {
  [Status.Pending]: { ...waiting, contact: 'For any comment or concerns please feel free to' },
  [WAITING]: waiting,
  [Status.Rejected]: {
    tone: 'rejected',
    text: (amount) => `Your last withdrawal request of Rs. ${amount} has been rejected`,
    remarks: 'Reason: ',
    contact: 'If you feel this is in error, you can always ',
  },
  [Status.Approved]: {
    tone: 'approved',
    // Having neither remarks nor contact, this state shows its sentence only, even if the request
    // carries remarks.
    text: (amount) => `Your last withdrawal request of Rs. ${amount} has been approved`,
  },
};

/** What has become of the member's last withdrawal. */
@Component({
  selector: 'app-withdrawal',
  template: `
    @if (told(); as told) {
      <div [class]="told.tone">
        <p>{{ told.text(request().amount) }}</p>
        @if (told.remarks && request().remarks) {
          <p>{{ told.remarks }}{{ request().remarks }}</p>
        }
        @if (told.contact) {
          <p>{{ told.contact }} <button type="button" class="link" (click)="contact.emit()">Contact Us</button></p>
        }
      </div>
    }
  `,
  styles: `
    div {
      margin-top: var(--space-4);
      padding: var(--space-3) var(--space-4);
      border-radius: var(--radius);
      overflow-wrap: anywhere;
    }

    .waiting {
      color: var(--color-warning);
      background: var(--color-warning-soft);
    }

    .rejected {
      color: var(--color-error);
      background: var(--color-error-soft);
    }

    .approved {
      color: var(--color-success);
      background: var(--color-success-soft);
    }

    p {
      margin: 0;
    }

    p + p {
      margin-top: var(--space-1);
    }
  `,
})
export class WithdrawalComponent {
  readonly request = input.required<RedeemRequestModel>();
  readonly contact = output();

  /**
   * A status without an entry gives undefined, and the template then draws nothing.
   */
  protected readonly told = computed(() => states[this.request().status_id]);
}
