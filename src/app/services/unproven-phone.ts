import { inject, Service } from '@angular/core';
import { distinctUntilChanged, filter, firstValueFrom, map } from 'rxjs';

import { accepted } from '../helpers/accepted';
import { keepTrying } from '../helpers/keep-trying';
import { parseJson } from '../helpers/parse-json';
import { holdLock, unlessLocked } from '../helpers/window-lock';
import { MemberModel } from '../models/member.model';
import { ApiService } from './api.service';
import { AuthenticationService, PROVEN_PHONES } from './authentication.service';
import { MemberSession } from './member-session';

/** A phone number, and the country that it belongs to. */
type Numbered = Pick<MemberModel, 'phone' | 'regionID'>;

/** For each member, by id, since members share phones: the number that counts, and the one that is being tried. */
type Kept = Partial<Record<number, { readonly proven: Numbered; readonly tried: Numbered }>>;

/** The name of a lock. While it is held, a number waits for its code, and no window restores the old one. */
const TRYING = 'unproven-phone';

/**
 * A code can only be sent to a number that the back end has stored. So the member's old number is kept here until the code has
 * come back. If it doesn't, the old number is restored, even if the app was closed or the member has signed out.
 */
@Service()
export class UnprovenPhone {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly session = inject(MemberSession);
  private restoring = Promise.resolve(true);
  /**
   * The open dialogs that try numbers, each with the function that releases its lock. A closed dialog may still wait for an
   * answer.
   */
  private readonly dialogs = new Map<object, () => Promise<void>>();

  constructor() {
    this.session.ended.subscribe(() => {
      this.restoring = Promise.resolve(true);
      for (const end of this.dialogs.values()) void end();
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

  /** Is called before a dialog stores another number. */
  async keepProven(dialog: object, tried: Numbered): Promise<void> {
    await this.restoring;
    if (!this.dialogs.has(dialog)) this.dialogs.set(dialog, holdLock(TRYING));
    const id = this.authentication.memberID;
    const { data } = await accepted(this.api.GetMemberProfile(id));
    const kept = this.kept[id];
    // A number may have been confirmed on another phone since.
    this.keep(id, { proven: kept && isSame(data, kept.tried) ? kept.proven : numbered(data), tried });
  }

  /** Whether this number would move the member to another country. The member is asked before that. */
  moves({ regionID }: Numbered): boolean {
    const before = this.kept[this.authentication.memberID]?.proven.regionID;
    return !!before && before !== regionID;
  }

  /** The code has come back, so this number counts. */
  confirm(number: Numbered): void {
    const id = this.authentication.memberID;
    const kept = this.kept[id];
    if (!kept) return;
    // Another dialog may have stored its number in the meantime.
    this.keep(id, isSame(number, kept.tried) ? undefined : { ...kept, proven: number });
    this.authentication.changeMember(({ memberInfo }) => memberInfo && Object.assign(memberInfo, number));
  }

  /** Is called when the dialog has closed. */
  async release(dialog: object): Promise<void> {
    const end = this.dialogs.get(dialog);
    this.dialogs.delete(dialog);
    await end?.();
    await this.restore();
  }

  /**
   * Restores the old number, and resolves when that is done. If it fails, the next start tries again. Answers false while a
   * dialog is open in any window: the back end then has a number that doesn't count yet.
   */
  restore(): Promise<boolean> {
    const id = this.authentication.memberID;
    if (!this.kept[id]) return this.restoring.then(() => true);
    if (this.dialogs.size) return Promise.resolve(false);
    // After the end of the session, requests get no answer. Without this, other windows would wait for the lock forever.
    const ended = firstValueFrom(this.session.ended);
    const takeBack = () => Promise.race([ended, this.takeBack(id)]).catch(() => undefined);
    this.restoring = this.restoring.then(() => unlessLocked(TRYING, takeBack));
    return this.restoring;
  }

  private async takeBack(id: number): Promise<void> {
    const kept = this.kept[id];
    if (!kept) return;
    const { data } = await accepted(this.api.GetMemberProfile(id).pipe(keepTrying()));
    const isUnproven = isSame(data, kept.tried);
    if (isUnproven) {
      await accepted(this.api.UpdateMemberVerificationDetail({ id, ...kept.proven }).pipe(keepTrying()));
    }
    this.keep(id, undefined);
    // The app may have loaded the account in the meantime, with the number that didn't count and its country.
    const { phone, regionID } = isUnproven ? kept.proven : data;
    this.authentication.changeMember(({ memberInfo }) => memberInfo && Object.assign(memberInfo, { phone, regionID }));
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
