import { computed, signal } from '@angular/core';

export type Standing = 'unchanged' | 'wrong' | 'unverified' | 'verified' | 'taken';

/** An e-mail address or phone number. It can be saved as it was loaded, or once it has passed a one-time code. */
export class VerifiedValue {
  private readonly verified = signal<string | undefined>(undefined);
  private readonly refused = signal<string | undefined>(undefined);

  readonly standing = computed<Standing>(() => {
    const value = this.value();
    if (value === this.loaded()) return 'unchanged';
    if (!this.isValid()) return 'wrong';
    if (value === this.verified()) return 'verified';
    return value === this.refused() ? 'taken' : 'unverified';
  });
  readonly canBeSaved = computed(() => ['unchanged', 'verified'].includes(this.standing()));
  /** A code has come back for another value than the loaded one. The back end may have stored that already. */
  readonly isAnotherProven = computed(() => this.verified() !== undefined && this.verified() !== this.loaded());

  /** Two spellings of the same address or number are one value. */
  constructor(
    readonly value: () => string,
    private readonly loaded: () => string,
    private readonly isValid: () => boolean,
  ) {}

  /** The code that was sent to this value has come back. */
  accept(value: string): void {
    this.verified.set(value);
  }

  /** This value belongs to another account. */
  refuse(value: string): void {
    this.refused.set(value);
  }
}
