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

/** A number belongs to its country. */
type Numbered = Pick<MemberModel, 'phone' | 'regionID'>;

/** By the ids of the members: phones are shared. */
type Kept = Partial<Record<number, { readonly proven: Numbered; readonly tried: Numbered }>>;

/** While a number waits for its code, no window of the browser takes it back. */
const TRYING = 'unproven-phone';

/**
 * A code can only be sent to a number that the back end has stored. Until it has come back, the number before is kept here, and
 * is the member's again without it: also when the phone drops the app while the message is read, or the member has signed out.
 */
@Service()
export class UnprovenPhone {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly session = inject(MemberSession);
  private restoring = Promise.resolve(true);
  /** Each dialog that stores numbers, with what unlocks other windows. A closed one may still wait for the answer to its code. */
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

  /** Before a dialog stores another number. */
  async keepProven(dialog: object, tried: Numbered): Promise<void> {
    await this.restoring;
    if (!this.dialogs.has(dialog)) this.dialogs.set(dialog, holdLock(TRYING));
    const id = this.authentication.memberID;
    const { data } = await accepted(this.api.GetMemberProfile(id));
    const kept = this.kept[id];
    // Another phone may have proven one since.
    this.keep(id, { proven: kept && isSame(data, kept.tried) ? kept.proven : numbered(data), tried });
  }

  /** Whether it would move the member to another country, who is asked before that. */
  moves({ regionID }: Numbered): boolean {
    const before = this.kept[this.authentication.memberID]?.proven.regionID;
    return !!before && before !== regionID;
  }

  /** Its code has come back: it counts. */
  confirm(number: Numbered): void {
    const id = this.authentication.memberID;
    const kept = this.kept[id];
    if (!kept) return;
    // The number of another dialog may be stored by now.
    this.keep(id, isSame(number, kept.tried) ? undefined : { ...kept, proven: number });
    this.authentication.changeMember(({ memberInfo }) => memberInfo && Object.assign(memberInfo, number));
  }

  /** The dialog has gone. */
  async release(dialog: object): Promise<void> {
    const end = this.dialogs.get(dialog);
    this.dialogs.delete(dialog);
    await end?.();
    await this.restore();
  }

  /**
   * Resolves when the number is the proven one. What is refused is tried again at the next start. Answers false while a dialog
   * is open, in any window: the back end has a number and a country then that don't count yet.
   */
  restore(): Promise<boolean> {
    const id = this.authentication.memberID;
    if (!this.kept[id]) return this.restoring.then(() => true);
    if (this.dialogs.size) return Promise.resolve(false);
    // After the end of the session no request is answered any more, and other windows would wait for ever.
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
    // If the app has loaded the account meanwhile, it has taken over the unproven number and its country.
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
