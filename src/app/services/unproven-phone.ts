import { inject, Service } from '@angular/core';
import { distinctUntilChanged, filter, map } from 'rxjs';

import { accepted } from '../helpers/accepted';
import { keepTrying } from '../helpers/keep-trying';
import { parseJson } from '../helpers/parse-json';
import { MemberModel } from '../models/member.model';
import { ApiService } from './api.service';
import { AuthenticationService, PROVEN_PHONES } from './authentication.service';
import { MemberSession } from './member-session';

/** A number belongs to its country. */
type Numbered = Pick<MemberModel, 'phone' | 'regionID'>;

/** By the ids of the members: phones are shared. */
type Kept = Partial<Record<number, { readonly proven: Numbered; readonly tried: Numbered }>>;

/**
 * A code can only be sent to a number that the back end has stored. Until it has come back, the number before is kept here, and
 * is the member's again without it: also when the phone drops the app while the message is read, or the member has signed out.
 */
@Service()
export class UnprovenPhone {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private restoring = Promise.resolve();
  /** The dialogs that store numbers. One that was closed may still wait for the answer to its code. */
  private readonly dialogs = new Set<object>();

  constructor() {
    inject(MemberSession).ended.subscribe(() => {
      this.restoring = Promise.resolve();
      this.dialogs.clear();
    });
    this.authentication.currentUser
      .pipe(
        map((member) => member?.memberInfo?.id),
        distinctUntilChanged(),
        filter(Boolean),
      )
      .subscribe(() => void this.restore());
  }

  /** The back end may have a number and a country now that don't count yet. */
  get isTrying(): boolean {
    return !!this.dialogs.size;
  }

  /** Before a dialog stores another number. */
  async keepProven(dialog: object, tried: Numbered): Promise<void> {
    await this.restoring;
    this.dialogs.add(dialog);
    const id = this.authentication.memberID;
    const { data } = await accepted(this.api.GetMemberProfile(id));
    const kept = this.kept[id];
    // Another phone may have proven one since.
    this.keep(id, { proven: kept && isSame(data, kept.tried) ? kept.proven : numbered(data), tried });
  }

  /** Its code has come back. It counts unless it would move the member to another country, who is asked before that. */
  confirm(number: Numbered): void {
    const id = this.authentication.memberID;
    const kept = this.kept[id];
    if (!kept || (kept.proven.regionID && kept.proven.regionID !== number.regionID)) return;
    // The number of another dialog may be stored by now.
    this.keep(id, isSame(number, kept.tried) ? undefined : { ...kept, proven: number });
  }

  /** The dialog has gone. */
  release(dialog: object): void {
    this.dialogs.delete(dialog);
    void this.restore();
  }

  /** Resolves when the number is the proven one, as far as no dialog is open. What is refused is tried again at the next start. */
  restore(): Promise<void> {
    const id = this.authentication.memberID;
    if (!this.kept[id] || this.dialogs.size) return this.restoring;
    this.restoring = this.restoring.then(() => this.takeBack(id)).catch(() => undefined);
    return this.restoring;
  }

  private async takeBack(id: number): Promise<void> {
    const kept = this.kept[id];
    if (!kept) return;
    const { data } = await accepted(this.api.GetMemberProfile(id).pipe(keepTrying()));
    if (isSame(data, kept.tried)) {
      await accepted(this.api.UpdateMemberVerificationDetail({ id, ...kept.proven }).pipe(keepTrying()));
    }
    this.keep(id, undefined);
  }

  private get kept(): Kept {
    return (parseJson(localStorage.getItem(PROVEN_PHONES)) as Kept | undefined) ?? {};
  }

  private keep(id: number, kept: Kept[number]): void {
    localStorage.setItem(PROVEN_PHONES, JSON.stringify({ ...this.kept, [id]: kept }));
  }
}

function numbered({ phone, regionID }: MemberModel): Numbered {
  return { phone, regionID };
}

function isSame(one: Numbered, other: Numbered): boolean {
  return one.phone === other.phone && one.regionID === other.regionID;
}
