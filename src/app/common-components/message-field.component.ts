/*
 * Takes in a text and tells the parent when it is to be sent. Typing writes each change into
 * `text`, a two-way model, and submitting the form emits `send`, which carries no value: the
 * parent reads the text that it has bound. Nothing here empties the field or knows when the
 * sending is over, so the parent sets `text` and `busy` for that.
 */
import { Component, input, model, output, viewChild } from '@angular/core';
import { IonSpinner, IonTextarea } from '@ionic/angular';

import { IconDirective } from '../helpers/icon.directive';

/** Where members write comments and messages: a line that grows. The Enter key begins a new one; the button sends. */
@Component({
  selector: 'app-message-field',
  imports: [IconDirective, IonSpinner, IonTextarea],
  template: `
    <form (submit)="$event.preventDefault(); send.emit()">
      <ion-textarea
        dir="auto"
        [placeholder]="placeholder()"
        [aria-label]="placeholder()"
        [maxlength]="maxlength()"
        [rows]="1"
        [autoGrow]="true"
        [value]="text()"
        (ionInput)="text.set($event.detail.value ?? '')"
      />
      <!-- The focus stays in the field, and with it the keyboard of the phone, for the next line. -->
      <button
        type="submit"
        class="icon-button"
        aria-label="Send"
        [disabled]="busy()"
        (mousedown)="$event.preventDefault()"
      >
        @if (busy()) {
          <ion-spinner />
        } @else {
          <ion-icon name="send" />
        }
      </button>
    </form>
  `,
  styles: `
    :host {
      display: block;
      flex: none;
      color: var(--color-text);
      background: var(--color-surface);
      border-top: 1px solid var(--color-line);
    }

    form {
      display: flex;
      gap: var(--space-1);
      align-items: end;
      padding: var(--space-2) calc(var(--space-1) + var(--around, 0px))
        calc(var(--space-2) + var(--ion-safe-area-bottom, 0px)) calc(var(--space-4) + var(--around, 0px));
    }

    ion-textarea {
      --padding-top: 0.8125rem;
      --padding-bottom: 0.8125rem;
      --text-height: var(--message-height, 30dvh);
    }

    // As high as the field while that has one line.
    button {
      height: var(--field);
      color: var(--color-accent);
    }
  `,
})
export class MessageFieldComponent {
  /**
   * Bound to the textarea both ways: a parent that sets it to '' empties the field.
   */
  readonly text = model('');
  readonly placeholder = input.required<string>();
  readonly maxlength = input<number>();
  /** What was written is on its way. */
  readonly busy = input(false);
  /**
   * Comes from the form's submit event, which the button cannot cause while `busy` disables it.
   */
  readonly send = output();

  private readonly field = viewChild.required(IonTextarea);

  /**
   * The required query throws when it is read before the view exists, so call this only after the
   * first render.
   */
  focus(): void {
    void this.field().setFocus();
  }
}
