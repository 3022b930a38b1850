import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { IonButton, IonIcon, IonInput, IonSelect, IonSelectOption, IonSpinner } from '@ionic/angular';

import { accepted } from '../../../helpers/accepted';
import { AcceptDirective } from '../../../helpers/forms/accept.directive';
import { isReadable, nationalNumber } from '../../../helpers/forms/phone-number';
import { oneAtATime } from '../../../helpers/one-at-a-time';
import { NotificationService } from '../../../services/notification.service';
import { MemberPhone } from '../one-time-code/member-phone';

/** Asks for the number that the code is sent to, and stores it. */
@Component({
  selector: 'app-phone-entry',
  imports: [AcceptDirective, IonButton, IonIcon, IonInput, IonSelect, IonSelectOption, IonSpinner],
  templateUrl: './phone-entry.component.html',
  styleUrl: './phone-entry.component.scss',
})
export class PhoneEntryComponent {
  /** The opener has fixed the number. */
  readonly hide_fields = input(false);
  readonly saved = output();

  private readonly destroyRef = inject(DestroyRef);
  private readonly notifications = inject(NotificationService);
  protected readonly target = inject(MemberPhone);

  protected readonly is_num_chnging = signal(false);
  protected readonly saving = oneAtATime();

  protected selectCountry(id: number): void {
    this.target.selectedCountryId.set(id);
    this.judgeNumber();
  }

  protected updatePhoneNumber1(typed: string): void {
    this.target.typedNumber.set(typed);
    this.judgeNumber();
  }

  protected selectOption(): void {
    // Without the list there would be no way to choose.
    if (!this.target.countryList().length) this.target.GetCountry();
    if (!this.target.selectedCountryId()) return this.notifications.showWarning('Select region first..');
    if (!this.target.phoneNumber()) return this.notifications.showWarning('Please enter phone number first..');
    void this.saving.run(async () => {
      await accepted(this.target.save());
      if (!this.destroyRef.destroyed) this.saved.emit();
    });
  }

  /** A number that is too short to tell leaves things as they are. */
  private judgeNumber(): void {
    const number = this.target.typedNumber();
    if (!isReadable(number, this.target.country())) return;
    this.is_num_chnging.set(!nationalNumber(number, this.target.country()));
  }
}
