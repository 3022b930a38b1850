import { Component, input } from '@angular/core';

import { MemberShippingAddress } from '../../models/shipping.model';

/** An address as it stands on a parcel. */
@Component({
  selector: 'app-address',
  template: `
    {{ address().addressLine1 }}<br />
    @if (address().addressLine2) {
      {{ address().addressLine2 }}<br />
    }
    {{ address().cityName }}, {{ address().stateName }} {{ address().zipCode }}<br />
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
