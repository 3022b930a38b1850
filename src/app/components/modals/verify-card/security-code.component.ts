import { Component, computed, inject, input, model, output, signal } from '@angular/core';
import { IonButton, IonInput } from '@ionic/angular';

import { AcceptDirective } from '../../../helpers/forms/accept.directive';
import { WrongDirective } from '../../../helpers/forms/wrong.directive';
import { cardPicture } from '../../../helpers/payments/card-picture';
import { SavedCard } from '../../../models/saved-card.model';
import { NotificationService } from '../../../services/notification.service';

/** Asks for the security code of a saved card. */
@Component({
  selector: 'app-security-code',
  imports: [AcceptDirective, IonButton, IonInput, WrongDirective],
  template: `
    <p>To use this card, enter the CVV number or security code in the field provided.</p>
    <p class="card">
      <img [src]="picture()" [alt]="selectedCC()?.card_type ?? ''" />
      <strong>{{ selectedCC()?.card_number }}</strong>
    </p>
    <form (submit)="$event.preventDefault(); goOn()">
      <ion-input
        label="CVV:"
        labelPlacement="start"
        placeholder="xxxx"
        inputmode="numeric"
        autocomplete="cc-csc"
        appAccept="0-9"
        takes="Digits only."
        [maxlength]="4"
        aria-describedby="wrong-code"
        [appWrong]="error()"
        [value]="cvv()"
        (ionInput)="checkCvv($event.detail.value ?? '')"
      />
      @if (error()) {
        <p id="wrong-code" class="error" role="alert">CVV must contain atleast 3 characters.</p>
      }
      <ion-button type="submit" expand="block">Next</ion-button>
    </form>
  `,
  styles: `
    .card {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: center;
      margin: var(--space-4) 0;
    }

    img {
      width: 56px;
    }

    ion-input,
    .error {
      text-align: start;
    }

    .error {
      margin: var(--space-2) 0 0;
      color: var(--color-error);
      font-size: var(--text-small);
    }
  `,
})
export class SecurityCodeComponent {
  readonly selectedCC = input.required<SavedCard | undefined>();
  readonly cvv = model.required<string>();
  readonly next = output();

  private readonly notifications = inject(NotificationService);

  protected readonly picture = computed(() => cardPicture(this.selectedCC()?.card_type));
  protected readonly error = signal(false);

  protected checkCvv(typed: string): void {
    this.cvv.set(typed);
    this.error.set(typed.length < 3);
  }

  protected goOn(): void {
    if (!this.cvv()) this.notifications.showWarning('You have to enter cvv to proceed');
    else if (!this.error()) this.next.emit();
  }
}
