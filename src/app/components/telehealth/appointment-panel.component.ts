/*
 * Draws the card of the next appointment from fixed data: the doctor is a constant, and the time
 * and place are written in the template. The constant is exported so that the page of the call
 * shows the same doctor as the card. The parent puts its buttons or other content between the
 * tags, and that lands below the text as a further item of the grid.
 */
import { Component } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';

/** The doctor of the next appointment, and of the call that it leads to. */
export const doctor = { name: 'Dr. Amelia Hart', picture: './assets/img/telehealth/doctor.svg' };

/** When the member meets the doctor. What can be done about it stands between the tags. */
@Component({
  selector: 'app-appointment-panel',
  imports: [IconDirective],
  template: `
    <ion-icon class="bell" name="notifications" />
    <img alt="" [src]="doctor.picture" />
    <div>
      <h2>Upcoming Appointment</h2>
      <p>{{ doctor.name }}</p>
      <p class="quiet">2:30 PM Central Hospital</p>
    </div>
    <ng-content />
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      grid-template-columns: auto 1fr;
      gap: var(--space-4);
      align-items: center;
      background: linear-gradient(135deg, var(--color-accent-soft), var(--color-surface) 70%);
    }

    .bell {
      position: absolute;
      top: var(--space-3);
      right: var(--space-3);
      padding: var(--space-2);
      color: var(--color-accent);
      font-size: 20px;
      background: var(--color-surface);
      border-radius: var(--radius-round);
      box-shadow: var(--shadow-card);
    }

    img {
      width: 76px;
      height: 76px;
      border-radius: var(--radius-large);
    }

    h2 {
      margin: 0 var(--space-6) var(--space-1) 0;
      font-size: var(--text-lead);
      font-weight: 700;
    }

    p {
      overflow-wrap: anywhere;
    }
  `,
  host: { class: 'card' },
})
export class AppointmentPanelComponent {
  /**
   * A template reads only members of its class, so the constant of the module is passed on here.
   */
  protected readonly doctor = doctor;
}
