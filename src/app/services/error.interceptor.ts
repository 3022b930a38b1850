import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, Observable, throwError } from 'rxjs';

import { AuthenticationService } from './authentication.service';
import { NOT_CARRIED_OUT, Offline, SESSION_OVER } from './rest-client';

/** What a gateway says that has no answer from the back end itself. */
const GATEWAY_FAILURES = [502, 503, 504];

/** Signs the member out when the back end says so, and makes every failure the one text that callers see. */
@Injectable()
export class ErrorInterceptor implements HttpInterceptor {
  private readonly authentication = inject(AuthenticationService);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const isOffline = !navigator.onLine;
    return next.handle(request).pipe(
      catchError((failure: HttpErrorResponse) => {
        if (isOffline && !failure.status) {
          request.context.set(NOT_CARRIED_OUT, true);
          return throwError(() => new Offline());
        }
        // An answer that can't be read has the status of a success, a missing one has 0.
        request.context.set(NOT_CARRIED_OUT, failure.status >= 400 && !GATEWAY_FAILURES.includes(failure.status));
        const session = request.headers.get('Authorization');
        if (failure.status === 401) this.authentication.endSession(session);
        if (failure.status === 401 && session) request.context.set(SESSION_OVER, true);
        return throwError(() => (failure.status === 409 ? '' : failureText(failure)));
      }),
    );
  }
}

function failureText(failure: HttpErrorResponse): string {
  const message = (failure.error as { message?: unknown } | null)?.message;
  // eslint-disable-next-line @typescript-eslint/no-deprecated -- what the platform says is better than nothing
  return typeof message === 'string' && message ? message : failure.statusText;
}
