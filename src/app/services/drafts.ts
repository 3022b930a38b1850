import { computed, inject, Service, signal, WritableSignal } from '@angular/core';
import { filter } from 'rxjs';

import { AuthenticationService } from './authentication.service';

/** What visitors have typed into the forms around an account, until somebody has signed in. */
@Service()
class Drafts {
  readonly fields = new Map<string, WritableSignal<unknown>>();

  constructor() {
    inject(AuthenticationService)
      .currentUser.pipe(filter(Boolean))
      .subscribe(() => this.fields.clear());
  }
}

/** What members have written and not sent yet, each by the account and what it is about. */
const unsentTexts = new Map<string, WritableSignal<string>>();

/**
 * A comment or message that is there again when the member comes back to it, also after the end of a session:
 * `text = unsent(() => `chat ${this.id()}`)`. It can be changed when its field has gone, as by an answer that comes late.
 */
export function unsent(about: () => string): WritableSignal<string> {
  const authentication = inject(AuthenticationService);
  const kept = computed(() => {
    const place = `${authentication.accountID} ${about()}`;
    const text = unsentTexts.get(place) ?? signal('');
    unsentTexts.set(place, text);
    return text;
  });
  return Object.assign(
    computed(() => kept()()),
    {
      set: (text: string) => kept().set(text),
      update: (change: (text: string) => string) => kept().update(change),
    },
  ) as unknown as WritableSignal<string>;
}

/** A field that is as it was left after a look at another form: `username = draft('sign-in name', '')`. */
export function draft<Value>(name: string, start: Value): WritableSignal<Value> {
  const { fields } = inject(Drafts);
  const field = fields.get(name) ?? signal<unknown>(start);
  fields.set(name, field);
  return field as WritableSignal<Value>;
}
