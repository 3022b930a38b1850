/*
 * Asks a yes-or-no question in a dialog and returns the answer as a boolean. Texts that the caller
 * leaves out get usual ones, and a caller may also pass a condition under which the question makes
 * sense. When that condition turns false, the dialog answers no by itself.
 */
import { Component, computed, effect, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { Dialogs } from '../../services/dialogs';
import { injectOverlay } from '../../services/overlays';

/**
 * Everything is optional. A plain string passed to `confirm` becomes the `message`, under the
 * title 'Confirm' with the buttons 'Yes' and 'No'.
 */
export interface Question {
  title?: string;
  message?: string;
  buttonText?: { ok?: string; cancel?: string };
}

/** An empty text counts as none. */
const textOr = (text: string | undefined, usual: string) => (text?.length ? text : usual);

@Component({
  selector: 'app-confirmdialogs',
  imports: [IonButton],
  template: `
    <h2>{{ title() }}</h2>
    <p>{{ message() }}</p>
    <div class="dialog-buttons">
      <ion-button (click)="onConfirmClick()">{{ confirmButtonText() }}</ion-button>
      <ion-button fill="clear" tabindex="-1" (click)="onConfirmCancel()">{{ cancelButtonText() }}</ion-button>
    </div>
  `,
  styles: `
    p {
      margin: var(--space-4) 0;
    }
  `,
})
export class ConfirmdialogsComponent {
  readonly question = input<Question>({});
  /** Reads signals: a question that has become pointless goes by itself. */
  readonly holds = input<() => boolean>(() => true);

  private readonly dialog = injectOverlay<boolean>();

  protected readonly title = computed(() => textOr(this.question().title, 'Confirm'));
  protected readonly message = computed(() => textOr(this.question().message, 'Are you sure you want to continue?'));
  protected readonly confirmButtonText = computed(() => textOr(this.question().buttonText?.ok, 'Yes'));
  protected readonly cancelButtonText = computed(() => textOr(this.question().buttonText?.cancel, 'No'));

  constructor() {
    effect(() => {
      // The first call reads the input, the second runs the caller's function. Signals read inside
      // it are tracked, so the effect runs again when they change; a plain variable would not
      // trigger it.
      if (!this.holds()()) this.onConfirmCancel();
    });
  }

  protected onConfirmClick(): void {
    this.dialog.close(true);
  }

  /**
   * Used by the button and by the effect, so callers can't tell a refusal from a question that has
   * lost its point.
   */
  protected onConfirmCancel(): void {
    this.dialog.close(false);
  }
}

/** Asks before something that costs money or can't be undone: `if (await confirm(this.dialogs, 'Are you sure …?'))`. */
export async function confirm(dialogs: Dialogs, question: string | Question, holds = () => true): Promise<boolean> {
  const answer: boolean | undefined = await dialogs.open(
    ConfirmdialogsComponent,
    { question: typeof question === 'string' ? { message: question } : question, holds },
    { label: 'Confirm', registered: true },
  );
  // A dialog that closes without an answer gives undefined, which counts as no.
  return answer === true;
}
