/*
 * Shows the code in a dashed box. With user-select: all, one click selects the whole code, so no
 * part is missed in copying, and a long one breaks anywhere instead of overflowing.
 */
import { Component, input } from '@angular/core';

/** The member's referral code, to be read out or copied. */
@Component({
  selector: 'app-own-code',
  template: `
    <span class="quiet">Your referral code</span>
    <strong>{{ code() }}</strong>
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }

    strong {
      display: block;
      margin-top: var(--space-2);
      padding: var(--space-3);
      color: var(--color-accent);
      font-size: var(--text-title);
      overflow-wrap: anywhere;
      user-select: all;
      background: var(--color-accent-soft);
      border: 1px dashed var(--color-accent);
      border-radius: var(--radius);
    }
  `,
})
export class OwnCodeComponent {
  /**
   * Required, so a parent's template must bind it.
   */
  readonly code = input.required<string>();
}
