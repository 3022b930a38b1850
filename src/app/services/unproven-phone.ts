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

  constructor() {
    inject(Session).ended.subscribe(() => {
      this.restoring = Promise.resolve();
    });
  }

  /** Before another number is stored. */
  async keepProven(): Promise<void> {
    await this.restoring;
    if (this.proven) return;
    const { data } = await accepted(this.api.GetMemberProfile(this.authentication.memberID));
    const { id, phone = '', regionID = 0 } = data;
    localStorage.setItem(STORED, JSON.stringify({ id, phone, regionID }));
  }

  /** The code has come back: the new number stays. */
  confirm(): void {
    localStorage.removeItem(STORED);
  }

  restore(): Promise<void> {
    const { proven } = this;
    if (!proven) return this.restoring;
    const restoration = this.api.UpdateMemberVerificationDetail(proven).pipe(keepTrying());
    this.restoring = this.restoring.then(async () => {
      await firstValueFrom(restoration);
      this.confirm();
    });
    return this.restoring;
  }

  private get proven(): Proven | undefined {
    return parseJson(localStorage.getItem(STORED)) as Proven | undefined;
  }
}
