/*
 * Shows a heading, a text field with a counter and a submit button, and reports to its parent what
 * the member does. It sends nothing and closes nothing itself: the parent handles `submitted` and
 * `closed`, and sets `busy` while it is at work.
 */
import { Component, input, output, signal } from '@angular/core';
import { IonTextarea } from '@ionic/angular';

import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { IconDirective } from '../../helpers/icon.directive';
import { DialogHeaderComponent } from './dialog-header.component';

/** What fills a dialog that asks for a reason in the member's own words. */
@Component({
  selector: 'app-reason-form',
  imports: [DialogHeaderComponent, IconDirective, IonTextarea, SubmitButtonComponent],
  template: `
    <app-dialog-header [heading]="heading()" (closed)="closed.emit()"><ion-icon name="report" /></app-dialog-header>
    <form class="form" (submit)="$event.preventDefault(); submitted.emit(text())">
      <ion-textarea
        [placeholder]="placeholder()"
        [aria-label]="placeholder()"
        [maxlength]="200"
        [counter]="true"
        [rows]="4"
        [value]="text()"
        (ionInput)="text.set($event.detail.value ?? '')"
      />
      <app-submit-button class="form-foot" [busy]="busy()">Submit</app-submit-button>
    </form>
  `,
})
export class ReasonFormComponent {
  readonly heading = input.required<string>();
  readonly placeholder = input.required<string>();
  readonly busy = input(false);
  /**
   * Gives the text as it was typed, also when it is empty or only blanks; the field limits it to
   * 200 characters.
   */
  readonly submitted = output<string>();
  readonly closed = output();

  /**
   * Not cleared on submitting, so the words are still there if the parent keeps the dialog open
   * after a failure.
   */
  protected readonly text = signal('');
}
