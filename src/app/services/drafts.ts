import { inject, Service, signal, WritableSignal } from '@angular/core';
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

/** A field that is as it was left after a look at another form: `username = draft('sign-in name', '')`. */
export function draft<Value>(name: string, start: Value): WritableSignal<Value> {
  const { fields } = inject(Drafts);
  const field = fields.get(name) ?? signal<unknown>(start);
  fields.set(name, field);
  return field as WritableSignal<Value>;
}
