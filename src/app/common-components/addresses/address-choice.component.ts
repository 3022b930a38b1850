/*
 * Shows the addresses of a book that the parent creates and passes in. The component keeps no
 * state itself: the loaded list and the choice belong to the book, where the parent can read them
 * too.
 */
import { Component, input } from '@angular/core';
import { IonButton, IonSelect, IonSelectOption } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { ListStateComponent } from '../list-state.component';
import { AddressComponent } from './address.component';
import { AddressBook } from './address-book';

/** Where an order goes: one of the member's addresses, or a new one. */
@Component({
  selector: 'app-address-choice',
  imports: [AddressComponent, IconDirective, IonButton, IonSelect, IonSelectOption, ListStateComponent],
  templateUrl: './address-choice.component.html',
  styleUrl: './address-choice.component.scss',
})
export class AddressChoiceComponent {
  readonly book = input.required<AddressBook>();
}
