import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, Observable, throwError } from 'rxjs';

import { AuthenticationService } from './authentication.service';
import { Offline, RequestFailure, UnknownOutcome } from './rest-client';

/** What a gateway says that has no answer from the back end itself. */
const GATEWAY_FAILURES = [502, 503, 504];

/** Signs the member out when the back end says so, and tells what each failure means. */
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
  // An answer that can't be read has the status of a success, a missing one has 0.
  if (status < 400 || GATEWAY_FAILURES.includes(status)) return new UnknownOutcome(text);
  return new RequestFailure(status === 409 ? '' : text);
}
