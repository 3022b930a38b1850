/*
 * Adds an `Authorization` header to requests while the authentication service has a value for it.
 */
import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { Observable } from 'rxjs';

import { AuthenticationService } from './authentication.service';

/** Puts the signed-in member's token on every request. */
@Injectable()
export class JwtInterceptor implements HttpInterceptor {
  private readonly authentication = inject(AuthenticationService);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const { authorization } = this.authentication;
    // Requests are immutable, so the header goes on a copy, where it replaces any `Authorization`
    // set before.
    return next.handle(authorization ? request.clone({ setHeaders: { Authorization: authorization } }) : request);
  }
}
