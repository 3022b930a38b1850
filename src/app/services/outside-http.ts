import { HttpBackend, HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';

import { MemberSession } from './member-session';

/** For services of other companies. No interceptor sees these requests, so the member's token is never added. */
@Service()
export class OutsideHttp extends HttpClient {
  constructor() {
    const outside = inject(HttpBackend);
    const session = inject(MemberSession);
    super({ handle: (request) => outside.handle(request).pipe(session.bound()) });
  }
}
