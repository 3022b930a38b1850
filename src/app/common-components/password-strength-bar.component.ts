import { Component, computed, input } from '@angular/core';

/** What screens say when a new password is too weak. */
export const WEAK_PASSWORD =
  'Please enter a strong password it should contain lower character upper case character and special character and some number.';

/** The lowest scores of the levels 1 to 4. */
const bounds = [20, 40, 61, 91];
const colors = ['#F00', '#F90', '#FF0', '#9F0', '#0F0'];
const unlit = '#DDD';

/** Digits, small letters, capitals and signs; "_" is none of them. */
const classes = [/\d/, /[a-z]/, /[A-Z]/, /\W/];

/** Five bars that show how strong a new password is. */
@Component({
  selector: 'app-password-strength-bar',
  template: `
    <small>{{ barLabel() }}</small>
    @for (color of bars(); track $index) {
      <span class="bar" [style.background]="color"></span>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-1);
      align-items: center;
    }

    small {
      margin-inline-end: var(--space-1);
      color: var(--color-text-quiet);
      font-size: var(--text-small);
    }

    .bar {
      flex: 1;
      height: 6px;
      border-radius: var(--radius-round);
      // The yellows would get lost on white.
      box-shadow: inset 0 0 0 1px rgb(27 29 34 / 12%);
      transition: background 150ms ease;
    }
  `,
  host: { role: 'img', '[attr.aria-label]': 'barLabel() + " " + lit() + " of 5"' },
})
export class PasswordStrengthBarComponent {
  readonly passwordToCheck = input('');
  readonly barLabel = input('');

  /** The level, from 0 to 4. */
  readonly scoretoget = computed(() => {
    const score = PasswordStrengthBarComponent.measureStrength(this.passwordToCheck());
    return bounds.filter((bound) => score >= bound).length;
  });
  /** Screens take a new password from level 3 on. */
  readonly isStrong = computed(() => this.scoretoget() >= 3);

  protected readonly lit = computed(() => (this.passwordToCheck() ? this.scoretoget() + 1 : 0));
  protected readonly bars = computed(() =>
    colors.map((_, bar) => (bar < this.lit() ? colors[this.scoretoget()] : unlit)),
  );

  /** Each character counts less the more often it has come, and each class of characters after the first adds 10. */
  static measureStrength(password: string): number {
    const occurrences = new Map<string, number>();
    let score = 0;
    for (const character of password) {
      const occurrence = (occurrences.get(character) ?? 0) + 1;
      occurrences.set(character, occurrence);
      score += 5 / occurrence;
    }
    return Math.trunc(score + (classes.filter((kind) => kind.test(password)).length - 1) * 10);
  }
}
