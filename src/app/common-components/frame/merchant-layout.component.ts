import { Component } from '@angular/core';

/** Keeps the place of a frame around the screens of merchants. */
@Component({ selector: 'app-merchant-layout', template: 'merchant-layout works!' })
export class MerchantLayoutComponent {}
