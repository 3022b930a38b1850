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

export interface CodeRequests {
  readonly send: () => Observable<Reply>;
  readonly sent: (message: string) => void;
  readonly check: (otp: number) => Observable<Reply>;
}

export type OneTimeCode = ReturnType<typeof oneTimeCode>;

/** A code that the back end sends to the member, who types it. `app-one-time-code` shows it. */
export function oneTimeCode({ send, sent, check }: CodeRequests) {
  const notifications = inject(NotificationService);
  const resend = countdown();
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
    verifyInProc: checking.running,

    sendOtp: (): void => {
      code.set('');
      resend.start(RESEND_AFTER);
      send()
        .pipe(unlessRefused())
        .subscribe({
          next: ({ message }) => sent(message),
          error: (failure: unknown) => {
            // There is nothing to wait for.
            resend.stop();
            notifications.showFailure(failure);
          },
        });
    },

    verifyOtp: (answered: (reply: Reply) => void): Promise<void> =>
      checking.run(async () => {
        const reply = await firstValueFrom(check(Number(code()))).catch((failure: unknown) => {
          // A code without an answer may be used up: the member can ask for another one at once.
          resend.stop();
          throw failure;
        });
        code.set('');
        answered(reply);
      }),
  };
}
