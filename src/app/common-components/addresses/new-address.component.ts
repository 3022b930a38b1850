/*
 * Collects a new address in a sheet, saves it and closes the sheet with the saved address. The
 * typed texts live in one signal, while the country, state and city come from PlaceChoice, whose
 * lists each depend on the choice before. If no answer tells whether saving worked, the member's
 * addresses are fetched and searched for what was typed, so that an address that did arrive is
 * used and not sent again.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { IonButton, IonInput, IonSelect, IonSelectOption } from '@ionic/angular';

import { SheetFrameComponent } from '../../components/bottom-sheets/sheet-frame.component';
import { accepted } from '../../helpers/accepted';
import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { NextKeyDirective } from '../../helpers/forms/next-key.directive';
import { latinDigits } from '../../helpers/forms/typed-number';
import { IconDirective } from '../../helpers/icon.directive';
import { MemberShippingAddress } from '../../models/shipping.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { injectOverlay } from '../../services/overlays';
import { sentOnce } from '../../services/sent-once';
import { Sheets } from '../../services/sheets';
import { SubmitButtonComponent } from '../submit-button.component';
import { PlaceChoice } from './place-choice';

/** The form for an address to which things can be sent. */
@Component({
  selector: 'app-new-address',
  imports: [
    AcceptDirective,
    IconDirective,
    IonButton,
    IonInput,
    IonSelect,
    IonSelectOption,
    NextKeyDirective,
    SheetFrameComponent,
    SubmitButtonComponent,
  ],
  templateUrl: './new-address.component.html',
})
export class NewAddressComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly sheet = injectOverlay<MemberShippingAddress | undefined>();

  protected readonly place = new PlaceChoice();
  protected readonly saving = oneAtATime();
  /**
   * The callback only answers whether the address arrived. It also keeps what it found in a field,
   * because manageMemberShipingAddress needs the address itself to close the sheet.
   */
  private readonly save = sentOnce(async () => {
    this.arrived = await this.stored();
    return !!this.arrived;
  });
  /** The saved address, found among the member's addresses after saving it got no answer. */
  private arrived?: MemberShippingAddress | undefined;
  protected readonly typed = signal({ name: '', phone: '', addressLine1: '', addressLine2: '', zipCode: '' });

  protected readonly latinDigits = latinDigits;

  /**
   * The order matters to the member: the states load for the chosen country, and the cities for
   * the chosen state. The entries hold signals, not their values, so the array is built once and
   * stays current. It has to come after the place field, which it reads while the fields are
   * initialised.
   */
  protected readonly pickers = [
    {
      label: 'Country',
      list: this.place.countryList,
      chosen: this.place.country,
      choose: (id: number) => this.place.selectCountry(id),
    },
    {
      label: 'State',
      list: this.place.statesList,
      chosen: this.place.state,
      choose: (id: number) => this.place.selectState(id),
    },
    {
      label: 'City',
      list: this.place.cityList,
      chosen: this.place.city,
      choose: (id: number) => this.place.selectCity(id),
    },
  ];
  /** The lists of places that could not be loaded. No address can be saved without them. */
  protected readonly failed = computed(() => this.pickers.filter(({ list }) => list.failed()));

  protected type(part: Partial<ReturnType<typeof this.typed>>): void {
    // Merges only the given part: { phone: '0300' } leaves the name and the address lines as they
    // were.
    this.typed.update((typed) => ({ ...typed, ...part }));
  }

  protected loadAgain(): void {
    for (const { list } of this.failed()) list.reload();
  }

  protected manageMemberShipingAddress(): void {
    const { name, phone, addressLine1 } = this.typed();
    // Read once into constants, so that the places that pass the check are the ones that are sent,
    // even if a list or the device's place changes in the meantime.
    const [country, state, city] = [this.place.country(), this.place.state(), this.place.city()];
    if (!addressLine1.trim() || !name.trim() || !phone || !country || !state || !city) {
      return this.notifications.showError('All fields are required.');
    }
    void this.saving.run(async () => {
      const address = {
        ...this.typed(),
        memberID: this.authentication.memberID,
        countryID: country.id,
        countryName: country.name,
        stateID: state.id,
        stateName: state.name,
        cityID: city.id,
        cityName: city.name,
        isActive: true,
      };
      // The server's own copy comes first. Without a reply, the address that stored() found takes
      // its place.
      await this.sheet.closeWith(
        this.save(() => accepted(this.api.ManageShippingAddress(address), 'error')).then(
          (reply) => reply?.data ?? this.arrived,
        ),
      );
    });
  }

  /** Looks for the typed address among the member's addresses, when saving it got no answer. */
  private async stored(): Promise<MemberShippingAddress | undefined> {
    const { data } = await accepted(this.api.GetMemberShippingAddress(this.authentication.memberID));
    const parts = ['name', 'phone', 'addressLine1', 'addressLine2'] as const;
    // A missing part counts as an empty one: the form holds '' for an unused second line where the
    // server may answer null. Otherwise the texts must be equal to the letter, and the city must
    // be the chosen one. If several addresses match, the first is taken.
    const isTyped = (address: MemberShippingAddress) =>
      address.cityID === this.place.city()?.id && parts.every((part) => (address[part] ?? '') === this.typed()[part]);
    return data.find(isTyped);
  }
}

/** Answers the address as it was saved. */
export function askNewAddress(sheets: Sheets): Promise<MemberShippingAddress | undefined> {
  // Resolves to what the component passes to closeWith.
  return sheets.open(NewAddressComponent, {}, { label: 'New Shipping Address', static: true });
}
