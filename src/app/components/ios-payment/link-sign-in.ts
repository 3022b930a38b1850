import { computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { map, Observable, of } from 'rxjs';

import { Reply } from '../../models/reply.model';
import { UserModel } from '../../models/user.model';
import { AuthenticationService } from '../../services/authentication.service';

/** Whom a link names, and the token that the back end takes once. Both are texts, or missing. */
export interface SigningLink {
  readonly memberID: () => unknown;
  readonly token: () => string | undefined;
}

interface Terms {
  /** Whoever used this browser before is signed out first, and all that was stored for them is forgotten. */
  readonly forgetsOthers: boolean;
  readonly ask: (memberID: number, token: string) => Observable<Reply<UserModel | null>>;
  readonly accepted?: () => void;
  readonly refused?: (message: string) => void;
}

/** Signs the member in whom the address of a payment page names, once for each address. Nothing is paid before. */
export class LinkSignIn {
  private readonly authentication = inject(AuthenticationService);

  private readonly answer = rxResource({
    params: () => ({ memberID: Number(this.link.memberID()), token: this.link.token() }),
    stream: ({ params: { memberID, token } }) => {
      if (this.terms.forgetsOthers) this.authentication.logout();
      return memberID && token ? this.terms.ask(memberID, token).pipe(map((reply) => this.accept(reply))) : of(false);
    },
  });
  readonly isLoading = this.answer.isLoading;
  /** Until the back end ends the session: then nothing here can be paid any more. */
  readonly isAccepted = computed(
    () => this.answer.hasValue() && this.answer.value() && !!this.authentication.currentUserValue,
  );
  /** There was no answer: the token may still be good. */
  readonly failed = computed(() => this.answer.status() === 'error');

  constructor(
    private readonly link: SigningLink,
    private readonly terms: Terms,
  ) {}

  tryAgain(): void {
    this.answer.reload();
  }

  private accept({ status, message, data }: Reply<UserModel | null>): boolean {
    if (status !== 'success') this.terms.refused?.(message);
    if (status !== 'success' || !data) return false;
    if (data.memberInfo) localStorage.setItem('profilePic', data.memberInfo.profileImage);
    this.terms.accepted?.();
    this.authentication.keepMember(data);
    return true;
  }
}
