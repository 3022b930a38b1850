import { computed, inject, signal } from '@angular/core';
import { catchError, EMPTY, finalize, Observable, tap } from 'rxjs';

import { countdown } from '../../../helpers/countdown';
import { Reply } from '../../../models/reply.model';
import { Phone } from '../../../native/phone';
import { NotificationService } from '../../../services/notification.service';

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
  const verifyInProc = signal(false);

  inject(Phone)
    .requestSmsPermission()
    .catch((failure: unknown) => console.error(failure));

  return {
    code,
    validCode: computed(() => code().length === CODE_LENGTH),
    /** Seconds until the member can ask for another code. */
    resendCounter: resend.left,
    verifyInProc: verifyInProc.asReadonly(),

    sendOtp: (): void => {
      code.set('');
      resend.start(RESEND_AFTER);
      send().subscribe({
        next: ({ status, message }) => (status === 'success' ? sent(message) : notifications.showWarning(message)),
        error: () => notifications.showFailure(),
      });
    },

    /** Answers nothing when the request fails: the member has been told and can try again. */
    verifyOtp: (): Observable<Reply> => {
      verifyInProc.set(true);
      return check(Number(code())).pipe(
        tap(() => code.set('')),
        catchError(() => {
          notifications.showFailure();
          return EMPTY;
        }),
        finalize(() => verifyInProc.set(false)),
      );
    },
  };
}
