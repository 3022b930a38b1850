/*
 * Takes a country and a phone number, judges the number while it is typed, and stores it.
 * `MemberPhone` holds the values and saves them; this component adds the judgement, which concerns
 * only what was typed here. Submitting waits until judging is possible, checks again, saves, and
 * then tells the parent through `saved`.
 */
import { Component, DestroyRef, inject, input, linkedSignal, output, signal } from '@angular/core';
import { IonButton, IonInput, IonSelect, IonSelectOption, IonSpinner } from '@ionic/angular';

import { Refusal } from '../../../helpers/accepted';
import { AcceptDirective } from '../../../helpers/forms/accept.directive';
import { isReadable, judgementReady, nationalNumber } from '../../../helpers/forms/phone-number';
import { WrongDirective } from '../../../helpers/forms/wrong.directive';
import { IconDirective } from '../../../helpers/icon.directive';
import { oneAtATime } from '../../../services/one-at-a-time';
import { MemberPhone } from '../one-time-code/member-phone';

/** Asks for the number that the code is sent to, and stores it. */
@Component({
  selector: 'app-phone-entry',
  imports: [
    AcceptDirective,
    IconDirective,
    IonButton,
    IonInput,
    IonSelect,
    IonSelectOption,
    IonSpinner,
    WrongDirective,
  ],
  templateUrl: './phone-entry.component.html',
  styleUrl: './phone-entry.component.scss',
})
export class PhoneEntryComponent {
  /** The opener has fixed the number. */
  readonly hide_fields = input(false);
  readonly saved = output();

  private readonly destroyRef = inject(DestroyRef);
  protected readonly target = inject(MemberPhone);

  /** What the member has typed. A stored number passes as it is. */
  private readonly typed = signal('');
  /** What was typed is no phone number. While it is too short to tell, this stays as it was. */
  protected readonly is_num_chnging = linkedSignal<boolean | undefined, boolean>({
    // Gives true for a wrong number, false for a good one, and undefined while it is too short to
    // tell.
    source: () => {
      const country = this.target.country();
      const isNumber = !!nationalNumber(this.typed(), country);
      return isReadable(this.typed(), country) ? !isNumber : undefined;
    },
    // Undefined keeps the judgement before, so the message does not flicker while the member
    // types. At the very start there is none, and the number counts as not wrong.
    computation: (isWrong, before) => isWrong ?? before?.value ?? false,
  });
  protected readonly saving = oneAtATime();

  protected selectCountry(id: number): void {
    this.target.selectedCountryId.set(id);
    // The same digits can be right in one country and wrong in another, so the typed number is
    // judged again under the new one.
    this.typed.set(this.target.typedNumber());
  }

  protected updatePhoneNumber1(typed: string): void {
    this.target.typedNumber.set(typed);
    this.typed.set(typed);
  }

  protected selectOption(): void {
    void this.saving.run(async () => {
      // A function, because the component can be destroyed during either wait and the state has to
      // be read afresh after each.
      const isClosed = () => this.destroyRef.destroyed;
      // A number cannot be judged, nor its country found, before both are there.
      await Promise.all([judgementReady(), this.target.countries.known()]);
      if (isClosed()) return;
      if (!this.target.selectedCountryId()) throw new Refusal('Select region first..');
      if (!this.target.phoneNumber()) throw new Refusal('Please enter phone number first..');
      // While typing, a number that is too short is not called wrong; on submitting it is. An
      // empty `typed` means that the member has changed nothing, and a stored number passes.
      if (this.typed() && !nationalNumber(this.typed(), this.target.country())) this.is_num_chnging.set(true);
      if (this.is_num_chnging()) return;
      await this.target.save();
      // The number is stored even if the dialog was closed meanwhile, but an output of a destroyed
      // component must not emit: Angular throws.
      if (!isClosed()) this.saved.emit();
    });
  }
}
