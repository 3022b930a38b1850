/** A text message or e-mail that a real back end would send. */
export interface Letter {
  readonly sentAt: string;
  readonly to: string;
  readonly about: string;
  readonly text: string;
  /** The one-time code or the link in it, for scripts. */
  readonly code?: string;
  readonly link?: string;
}

const letters: Letter[] = [];

export function send(letter: Omit<Letter, 'sentAt'>): void {
  letters.unshift({ sentAt: new Date().toISOString(), ...letter });
}

/** Newest first. */
export function lettersTo(to: string | null): Letter[] {
  return letters.filter((letter) => !to || letter.to === to);
}
