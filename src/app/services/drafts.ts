import { inject, Service, signal, WritableSignal } from '@angular/core';
import { filter } from 'rxjs';

import { AuthenticationService } from './authentication.service';

/** The texts in the forms for signing in and up. They are kept until somebody has signed in. */
@Service()
class Drafts {
  readonly fields = new Map<string, WritableSignal<unknown>>();

  constructor() {
    inject(AuthenticationService)
      .currentUser.pipe(filter(Boolean))
      .subscribe(() => this.fields.clear());
  }
}

/** A field that keeps its text while the visitor looks at another form: `username = draft('sign-in name', '')`. */
export function draft<Value>(name: string, start: Value): WritableSignal<Value> {
  const { fields } = inject(Drafts);
  const field = fields.get(name) ?? signal<unknown>(start);
  fields.set(name, field);
  return field as WritableSignal<Value>;
}
