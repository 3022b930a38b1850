/*
 * Shows a spinner, an optional heading and a fixed line that asks for patience. The host has the
 * role `status`, so that screen readers can announce it without moving the focus.
 */
import { Component, input } from '@angular/core';
import { IonSpinner } from '@ionic/angular';

/** Stands where nothing else can be shown until an answer is there. */
@Component({
  selector: 'app-please-wait',
  imports: [IonSpinner],
  host: { role: 'status' },
  template: `
    <ion-spinner />
    @if (heading(); as text) {
      <h3>{{ text }}</h3>
    }
    <p class="quiet">Please wait</p>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-7) var(--space-3);
      text-align: center;
    }

    ion-spinner {
      width: 40px;
      height: 40px;
      color: var(--color-accent);
    }

    h3 {
      font-size: var(--text-lead);
    }
  `,
})
export class PleaseWaitComponent {
  /**
   * Left out or empty, it gives no `h3` at all, and the spinner stands directly above the fixed
   * line.
   */
  readonly heading = input<string>();
}
