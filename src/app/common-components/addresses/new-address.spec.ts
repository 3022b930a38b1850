/*
 * Fills in the address sheet through the page while saving fails with UnknownOutcome. The member's
 * list then holds one address that matches the typed texts, and only its city decides whether the
 * sheet answers it or a failure is shown.
 */
import { TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';

import { prepareOverlays, press } from '../../../testing/overlays';
import { DeviceCountry } from '../../services/device-country';
import { UnknownOutcome } from '../../services/rest-client';
import { Sheets } from '../../services/sheets';
import { askNewAddress } from './new-address.component';

const karachi = 2;
const list = (...data: object[]) => of({ status: 'success', message: '', data });

function type(label: string, value: string): void {
  document
    .querySelector(`ion-input[label="${label}"]`)
    ?.dispatchEvent(new CustomEvent('ionInput', { detail: { value } }));
}

// With city 2, the stored address equals the typed one and is answered. With city 1, the
// comparison 1 === 2 fails, nothing is found and the failure shows.
it.each([
  { cityID: karachi, isIt: true },
  { cityID: 1, isIt: false },
])('takes an address for the one whose answer was lost only in the same city: $isIt', async ({ cityID, isIt }) => {
  // The null here is compared with the '' of the untouched second line.
  const stored = { id: 9, name: 'Home', phone: '0300', addressLine1: '7 Garden Lane', addressLine2: null, cityID };
  const toasts = prepareOverlays({
    getOrgCountries: () => list({ id: 167, name: 'Pakistan' }),
    getOrgStates: () => list({ id: 5, name: 'Sindh' }),
    getOrgCities: () => list({ id: karachi, name: 'Karachi' }),
    GetMemberShippingAddress: () => list(stored),
    ManageShippingAddress: () => throwError(() => new UnknownOutcome('No answer.')),
  });
  TestBed.overrideProvider(DeviceCountry, { useValue: { place: () => of({ city: 'Karachi', state_prov: 'Sindh' }) } });
  const address = askNewAddress(TestBed.inject(Sheets));
  // The third select is the city, which is preset only after countries, states and cities have
  // loaded in turn. Pressing the button earlier would end at the check for required fields.
  await vi.waitUntil(() => document.querySelectorAll('ion-select')[2]?.value === karachi);
  type('Address Name', stored.name);
  type('Contact Number', stored.phone);
  type('Address 1', stored.addressLine1);
  await press('Add');
  if (isIt) expect(await address).toEqual(stored);
  else await vi.waitUntil(() => toasts.showFailure.mock.calls.length);
});
