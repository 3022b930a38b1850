import { computed, inject, signal } from '@angular/core';
import { firstValueFrom, Observable } from 'rxjs';

import { unlessRefused } from '../../../helpers/accepted';
import { countdown } from '../../../helpers/pages/countdown';
import { Reply } from '../../../models/reply.model';
import { Phone } from '../../../native/phone';
import { NotificationService } from '../../../services/notification.service';
import { oneAtATime } from '../../../services/one-at-a-time';

const CODE_LENGTH = 4;
/** Seconds. */
const RESEND_AFTER = 60;
/** Seconds for which the member reads that a code was sent. */
const TIME_TO_READ = 4;

interface CodeRequests {
  readonly send: () => Observable<Reply>;
  /** What the member reads when a code was sent; unless given, what the back end says. */
  readonly sentText?: (message: string) => string;
  readonly check: (otp: number) => Observable<Reply>;
}

export type OneTimeCode = ReturnType<typeof oneTimeCode>;

/** A code that the back end sends to the member, who types it. `app-one-time-code` shows it. */
export function oneTimeCode({ send, sentText = (message) => message, check }: CodeRequests) {
  const notifications = inject(NotificationService);
  const resend = countdown();
  const reading = countdown();
  const sent = signal('');
  const code = signal('');
  const checking = oneAtATime();

  inject(Phone)
    .requestSmsPermission()
    .catch((failure: unknown) => console.error(failure));

  return {
    code,
    validCode: computed(() => code().length === CODE_LENGTH),
    /** Seconds until the member can ask for another code. */
    resendCounter: resend.left,
    /** That a code was sent, for as long as it takes to read. A toast would cover the head of the dialog. */
    news: computed(() => (reading.left() ? sent() : '')),
    verifyInProc: checking.running,

    sendOtp: (): void => {
      code.set('');
      resend.start(RESEND_AFTER);
      send()
        .pipe(unlessRefused())
        .subscribe({
          next: ({ message }) => {
            sent.set(sentText(message));
            reading.start(TIME_TO_READ);
          },
          error: (failure: unknown) => {
            // No code was sent, so the member can ask for one at once.
            resend.stop();
            notifications.showFailure(failure);
          },
        });
    },

    verifyOtp: (answered: (reply: Reply) => void | Promise<void>): Promise<void> =>
      checking.run(async () => {
        const reply = await firstValueFrom(check(Number(code()))).catch((failure: unknown) => {
          // A code without an answer may be used up: the member can ask for another one at once.
          resend.stop();
          throw failure;
        });
        code.set('');
        await answered(reply);
      }),
  };
}
