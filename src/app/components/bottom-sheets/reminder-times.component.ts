/*
 * Collects reminder choices for something upcoming and passes them to a `save` function that the
 * enclosing sheet supplies, so one form serves both events and live sales. Ticks go through
 * `choose` into `times`; submitting runs `remind`, which checks them, waits for the answer, tells
 * the member the result and emits `done`. The form knows nothing of the ids or the endpoint
 * involved.
 */
import { Component, inject, input, output, signal } from '@angular/core';
import { firstValueFrom, Observable } from 'rxjs';

import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { IconDirective } from '../../helpers/icon.directive';
import { ReminderTimes } from '../../models/event.model';
import { Reply } from '../../models/reply.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';

/** What the member wants to be reminded of. */
interface Coming {
  readonly title: string;
  readonly location?: string;
  readonly startTime: string;
  readonly endTime: string;
}

/** Asks when to remind the member of what is to come, and has that noted. The sheet around it closes when it is done. */
@Component({
  selector: 'app-reminder-times',
  imports: [DateTextPipe, IconDirective, SubmitButtonComponent],
  template: `
    <h3>{{ coming().title }}</h3>
    @if (coming().location; as location) {
      <p class="quiet">
        <ion-icon name="near-me" /><bdi>{{ location }}</bdi>
      </p>
    }
    <p class="quiet">
      <ion-icon name="schedule" />{{ coming().startTime | dateText: 'h:mm a' }} |
      {{ coming().endTime | dateText: 'h:mm a' }},
      {{ coming().startTime | dateText: 'MMM d' }}
    </p>
    <form (submit)="$event.preventDefault(); remind()">
      @for (choice of choices; track choice.name) {
        <label class="option">
          <input #box type="checkbox" (change)="choose(choice.name, box.checked)" />
          Remind me {{ choice.time }} before.
        </label>
      }
      <app-submit-button [busy]="saving.running()"><ion-icon name="notifications" />Remind</app-submit-button>
    </form>
  `,
  styles: `
    h3 {
      margin: 0 0 var(--space-3);
      font-size: var(--text-lead);
      font-weight: 600;
      overflow-wrap: anywhere;
    }

    p {
      display: flex;
      gap: var(--space-2);
      margin: var(--space-2) 0;
    }

    p ion-icon {
      flex: none;
      font-size: 20px;
    }

    form {
      display: grid;
      gap: var(--space-2);
      margin-top: var(--space-4);
    }

    app-submit-button {
      margin-top: var(--space-3);
    }

    app-submit-button ion-icon {
      margin-inline-end: var(--space-2);
    }
  `,
})
export class ReminderTimesComponent {
  readonly coming = input.required<Coming>();
  /**
   * Called once per accepted submit. It must return an observable that emits a reply: one that
   * completes without a value makes `firstValueFrom` reject.
   */
  readonly save = input.required<(times: ReminderTimes) => Observable<Reply>>();
  /**
   * Emitted after a reply of either status, so it means that the attempt is over, not that a
   * reminder exists.
   */
  readonly done = output();

  private readonly notifications = inject(NotificationService);

  /**
   * `as const` keeps the names as literal types, which lets the template pass them to `choose` as
   * keys of `ReminderTimes`. A new choice needs its key there and in the initial `times`.
   */
  protected readonly choices = [
    { name: 'reminder1', time: '15 minutes' },
    { name: 'reminder2', time: '1 hour' },
    { name: 'reminder3', time: '1 day' },
  ] as const;
  protected readonly saving = oneAtATime();
  private readonly times = signal<ReminderTimes>({ reminder1: false, reminder2: false, reminder3: false });

  protected choose(name: keyof ReminderTimes, isWanted: boolean): void {
    // Builds a new object instead of changing the old one, so ticks made during a request do not
    // alter the times already handed to `save`.
    this.times.update((times) => ({ ...times, [name]: isWanted }));
  }

  protected remind(): void {
    const times = this.times();
    // At least one tick is needed. With only "1 hour" ticked, the values are false, true, false
    // and the check passes; with none, the member is warned and no request is made.
    if (!Object.values(times).includes(true)) {
      return this.notifications.showWarning('Unable to add reminder. Please select some slot.');
    }
    void this.saving.run(async () => {
      // The first call reads the input, the second makes the request. If the request fails, this
      // line throws, so no message below is shown and `done` is not emitted: the sheet stays open
      // with its ticks.
      const { status } = await firstValueFrom(this.save()(times));
      if (status === 'success') this.notifications.showSuccess('Reminder added successfully.');
      else this.notifications.showWarning('Unable to add reminder at this. please try again.');
      this.done.emit();
    });
  }
}
