import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { accepted } from '../helpers/accepted';
import { keepTrying } from '../helpers/keep-trying';
import { parseJson } from '../helpers/parse-json';
import { MemberModel } from '../models/member.model';
import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';
import { Session } from './session';

const STORED = 'provenPhone';

type Proven = Pick<MemberModel, 'id' | 'phone' | 'regionID'>;

/**
 * A code can only be sent to a number that the back end has stored. Until it has come back, the number before, with its region,
 * is kept here, and is the member's again without it: also when the phone drops the app while the message is read.
 */
@Service()
export class UnprovenPhone {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private restoring = Promise.resolve();
  /** The dialogs that store numbers. One that was closed may still wait for the answer to its code. */
  private readonly dialogs = new Set<object>();

  constructor() {
    inject(Session).ended.subscribe(() => {
      this.restoring = Promise.resolve();
      this.dialogs.clear();
    });
  }

  /** Before a dialog stores another number. */
  async keepProven(dialog: object): Promise<void> {
    await this.restoring;
    this.dialogs.add(dialog);
    if (this.proven) return;
    const { data } = await accepted(this.api.GetMemberProfile(this.authentication.memberID));
    const { id, phone = '', regionID = 0 } = data;
    this.keep({ id, phone, regionID });
  }

  /** Its code has come back. The number of another dialog may be stored by now. */
  confirm(proven: Proven): void {
    if (this.dialogs.size > 1) this.keep(proven);
    else localStorage.removeItem(STORED);
  }

  /** The dialog has gone. */
  release(dialog: object): void {
    this.dialogs.delete(dialog);
    void this.restore();
  }

  /** Resolves when the number is the proven one, as far as no dialog is open. */
  restore(): Promise<void> {
    const { proven } = this;
    if (!proven || this.dialogs.size) return this.restoring;
    const restoration = this.api.UpdateMemberVerificationDetail(proven).pipe(keepTrying());
    this.restoring = this.restoring.then(async () => {
      await firstValueFrom(restoration);
      localStorage.removeItem(STORED);
    });
    return this.restoring;
  }

  private keep(proven: Proven): void {
    localStorage.setItem(STORED, JSON.stringify(proven));
  }

  private get proven(): Proven | undefined {
    return parseJson(localStorage.getItem(STORED)) as Proven | undefined;
  }
}
