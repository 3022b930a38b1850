/*
 * Prints one address, line by line, and leaves out the second line when it is empty or null. Each
 * bdi isolates its text, so that right-to-left names don't reorder what stands around them.
 */
import { Component, input } from '@angular/core';

import { MemberShippingAddress } from '../../models/shipping.model';

/** An address as it stands on a parcel. */
@Component({
  selector: 'app-address',
  template: `
    <bdi>{{ address().addressLine1 }}</bdi><br />
    @if (address().addressLine2) {
      <bdi>{{ address().addressLine2 }}</bdi><br />
    }
    <bdi>{{ address().cityName }}, {{ address().stateName }} {{ address().zipCode }}</bdi
    ><br />
    {{ address().countryName }}<br />
    {{ address().phone }}
  `,
  styles: `
    :host {
      display: block;
      overflow-wrap: anywhere;
    }
  `,
})
export class AddressComponent {
  readonly address = input.required<MemberShippingAddress>();
}
