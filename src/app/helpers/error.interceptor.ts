import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, Observable, throwError } from 'rxjs';

import { AuthenticationService } from '../services/authentication.service';
import { ANSWERED } from '../services/rest-client';

/** Signs the member out when the back end says so, and makes every failure the one text that callers see. */
@Injectable()
export class ErrorInterceptor implements HttpInterceptor {
  private readonly authentication = inject(AuthenticationService);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return next.handle(request).pipe(
      catchError((failure: HttpErrorResponse) => {
        request.context.set(ANSWERED, failure.status !== 0);
        if (failure.status === 401) this.authentication.logout();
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
