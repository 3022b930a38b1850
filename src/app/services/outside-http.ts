import { HttpBackend, HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';

/** For services of other companies: it passes no interceptor, so the member's token never leaves the house. */
@Service()
export class OutsideHttp extends HttpClient {
  constructor() {
    super(inject(HttpBackend));
  }
}
