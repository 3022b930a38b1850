import { HttpBackend, HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';

import { MemberSession } from './member-session';

/** For services of other companies: it passes no interceptor, so the member's token never leaves the house. */
@Service()
export class OutsideHttp extends HttpClient {
  constructor() {
    const outside = inject(HttpBackend);
    const session = inject(MemberSession);
    super({ handle: (request) => outside.handle(request).pipe(session.bound()) });
  }
}
