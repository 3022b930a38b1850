import { Component } from '@angular/core';

import { Sheets } from '../../services/sheets';

/** Keeps the place of a list of those who are paying in a live sale. */
@Component({ selector: 'app-checkout-list', template: 'checkout-list works!' })
export class CheckoutListComponent {}

export async function openCheckOutList(sheets: Sheets): Promise<void> {
  await sheets.open(CheckoutListComponent, {}, { label: 'Checkout list' });
}
