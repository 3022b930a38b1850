/*
 * Shows the pictures of the vouchers it is given, followed by the terms for using them. The caller
 * chooses the vouchers, so the same sheet serves the usable ones and those on hold without knowing
 * which it shows. An empty list brings the text for no coupons and leaves the terms out.
 */
import { Component, input } from '@angular/core';

import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { PictureComponent } from '../../../common-components/picture.component';
import { BonusVoucher } from '../../../models/user.model';
import { SheetFrameComponent } from '../../bottom-sheets/sheet-frame.component';

/** The member's usable vouchers, or those on hold. */
@Component({
  selector: 'app-vouchers-list',
  imports: [EmptyStateComponent, PictureComponent, SheetFrameComponent],
  template: `
    <app-sheet-frame closable heading="Coupons" icon="confirmation-number">
      @for (voucher of vouchers(); track voucher.id) {
        <app-picture fallback="./assets/img/common/no-event-available.jpg" alt="Coupon" [src]="voucher.icon" />
      } @empty {
        <app-empty-state text="You do not have any coupon yet" picture="./assets/img/icons/gift-voucher.png" />
      }
      @if (vouchers().length) {
        <section>
          <h3>Terms & Condition</h3>
          <ol>
            @for (term of terms; track term) {
              <li>{{ term }}</li>
            }
          </ol>
        </section>
      }
    </app-sheet-frame>
  `,
  styles: `
    app-picture {
      min-height: 96px;
      margin-bottom: var(--space-3);
      border-radius: var(--radius);
      box-shadow: var(--shadow-card);
    }

    section {
      padding: var(--space-4);
      color: var(--color-text-quiet);
      font-size: var(--text-note);
      background: var(--color-surface-quiet);
      border-radius: var(--radius);
    }

    h3 {
      margin: 0 0 var(--space-2);
      color: var(--color-text);
      font-size: var(--text-body);
      font-weight: 700;
    }

    ol {
      display: grid;
      gap: var(--space-2);
      max-height: 12rem;
      margin: 0;
      padding-inline-start: var(--space-5);
      overflow-y: auto;
    }
  `,
})
export class VouchersListComponent {
  /**
   * Required: Angular throws when it is read before a list has been set, while an empty list is
   * fine. The template tracks the vouchers by id, which therefore has to be unique within the
   * list.
   */
  readonly vouchers = input.required<readonly BonusVoucher[]>();

  /**
   * Text for display only: changing a number here, such as the 30 days, changes no rule in this
   * component. The order gives the numbering, as the template puts the terms into an ordered list.
   * Each text is its own track key, so no two may be the same.
   */
  protected readonly terms = [
    'Each transaction takes one coupon. Coupons can’t be transferred, exchanged for cash or combined with other coupons, offers, discounts or promotions.',
    'Type the code of your coupon into the coupon box at checkout. The discount is taken off the final price of a qualifying purchase, and never after the purchase has been confirmed.',
    'Each coupon is valid for 30 days from the day you signed up.',
    'Coupons can’t be used for orders that were placed before.',
    'Lumavo’s liability for a coupon is limited to its value. Lumavo is not liable for coupons that are lost or can’t be used.',
    'Lumavo may withdraw a coupon at any time.',
    'These terms are governed by the law of Pakistan, and its courts decide on disputes.',
  ];
}
