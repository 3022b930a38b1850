import { Component, computed, effect, inject, model, signal } from '@angular/core';
import { IonInput } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { AuthenticationService } from '../../services/authentication.service';

/** Takes the code of the member who invited the visitor, and tells whether there is such a code. */
@Component({
  selector: 'app-referral-code',
  imports: [AcceptDirective, IonInput],
  templateUrl: './referral-code.component.html',
  styleUrl: './referral-code.component.scss',
})
export class ReferralCodeComponent {
  readonly code = model<string>();

  private readonly authentication = inject(AuthenticationService);
  /** The last code that the back end was asked about, and its answer. */
  private asked?: { code: string; answer: Promise<boolean> };

  private readonly judged = signal<{ code?: string; verdict?: 'valid' | 'invalid' | 'unknown' }>({});

  /** The verdict on the code that is in the field; undefined while there is nothing to say. */
  protected readonly verdict = computed(() => {
    const code = this.code();
    const { code: judged, verdict } = this.judged();
    if (!code) return undefined;
    return code === judged ? verdict : 'checking';
  });

  constructor() {
    effect((onCleanup) => {
      this.code();
      // Asks once the visitor pauses.
      const pause = setTimeout(() => this.passes().catch(() => undefined), 300);
      onCleanup(() => clearTimeout(pause));
    });
  }

  /** Answers for the code that is in the field now; no code is fine. Fails when the back end can't be asked. */
  async passes(): Promise<boolean> {
    const code = this.code();
    if (!code) return true;
    if (this.asked?.code !== code) this.asked = { code, answer: this.checkRefferalCode(code) };
    return this.asked.answer;
  }

  private async checkRefferalCode(code: string): Promise<boolean> {
    try {
      const { status } = await firstValueFrom(this.authentication.checkMemberRefferalCode(code));
      const valid = status === 'success';
      if (code === this.asked?.code) this.judged.set({ code, verdict: valid ? 'valid' : 'invalid' });
      return valid;
    } catch (failure) {
      if (code === this.asked?.code) {
        this.judged.set({ code, verdict: 'unknown' });
        delete this.asked;
      }
      throw failure;
    }
  }
}
