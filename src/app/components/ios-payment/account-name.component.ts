import { Component, computed, input } from '@angular/core';

import { UserModel } from '../../models/user.model';
import { fullName } from '../../services/authentication.service';

/** Names can be anything: the user name tells the account from all others. */
@Component({
  selector: 'app-account-name',
  template: `<strong>{{ name() }}</strong> ({{ account().userName }})`,
  styles: `
    :host {
      color: var(--color-text);
      overflow-wrap: anywhere;
    }
  `,
})
export class AccountNameComponent {
  readonly account = input.required<UserModel>();

  protected readonly name = computed(() => fullName(this.account()));
}
