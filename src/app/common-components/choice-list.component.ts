import { Component, input, output, signal } from '@angular/core';
import { IonButton, IonSpinner } from '@ionic/angular';

import { IconDirective } from '../helpers/icon.directive';
import { EmptyStateComponent } from './empty-state.component';
import { PictureComponent } from './picture.component';

interface Choice {
  id: number;
  name: string;
  icon?: string;
  logo?: string;
}

/** Rows of which the member takes one, each with its picture unless they have none. */
@Component({
  selector: 'app-choice-list',
  imports: [EmptyStateComponent, IconDirective, IonButton, IonSpinner, PictureComponent],
  templateUrl: './choice-list.component.html',
  styleUrl: './choice-list.component.scss',
})
export class ChoiceListComponent<Row extends Choice> {
  readonly choices = input.required<readonly Row[]>();
  readonly hasPictures = input(true);
  /** What the last choice has set off is still running. */
  readonly busy = input(false);
  readonly chosen = output<Row>();
  /** There is nothing to choose, and the member wants to choose something else before. */
  readonly back = output();

  protected readonly chosenID = signal(0);

  protected choose(choice: Row): void {
    this.chosenID.set(choice.id);
    this.chosen.emit(choice);
  }
}
