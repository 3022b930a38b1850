import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, Observable, throwError } from 'rxjs';

import { AuthenticationService } from './authentication.service';
import { Offline, RequestFailure, UnknownOutcome } from './rest-client';

/** With these, a gateway reports that it got no answer from the back end. */
const GATEWAY_FAILURES = [502, 503, 504];

/** Signs the member out if the back end demands it, and finds out what each failure means. */
@Injectable()
export class ErrorInterceptor implements HttpInterceptor {
  private readonly authentication = inject(AuthenticationService);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const isOffline = !navigator.onLine;
    return next.handle(request).pipe(
      catchError((failure: HttpErrorResponse) => {
        if (failure.status === 401) this.authentication.endSession(request.headers.get('Authorization'));
        return throwError(() => (isOffline && !failure.status ? new Offline() : meaningOf(failure)));
      }),
    );
  }
}

function meaningOf(failure: HttpErrorResponse): RequestFailure {
  const { status } = failure;
  const message = (failure.error as { message?: unknown } | null)?.message;
  // eslint-disable-next-line @typescript-eslint/no-deprecated -- what the platform says is better than nothing
  const text = typeof message === 'string' && message ? message : failure.statusText;
  // The status is below 400 if the answer can't be read, and 0 if there is none.
  if (status < 400 || GATEWAY_FAILURES.includes(status)) return new UnknownOutcome(text);
  return new RequestFailure(status === 409 ? '' : text);
}
