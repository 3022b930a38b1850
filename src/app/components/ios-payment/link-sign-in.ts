import { computed, DestroyRef, inject, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { map, Observable, of } from 'rxjs';

import { Reply } from '../../models/reply.model';
import { UserModel } from '../../models/user.model';
import { AuthenticationService } from '../../services/authentication.service';
import { whenOnline } from '../../services/when-online';

/** Whom a link names, and the token that the back end takes once. Both are texts, or missing. */
interface SigningLink {
  readonly memberID: () => unknown;
  readonly token: () => string | undefined;
}

/**
 * Signs the member in whom the address of a payment page names, once for each address, and for that page alone. Nothing is
 * paid before.
 */
export class LinkSignIn {
  private readonly authentication = inject(AuthenticationService);
  private readonly destroyRef = inject(DestroyRef);

  private readonly answer = rxResource({
    params: () => ({ memberID: Number(this.link.memberID()), token: this.link.token() }),
    stream: ({ params: { memberID, token } }) =>
      memberID && token ? this.ask(memberID, token).pipe(map((reply) => this.accept(reply))) : of(undefined),
  });
  readonly isLoading = this.answer.isLoading;
  /** Whose account it is. Links get around: whoever opens one pays for this member. */
  readonly member = computed(() => (this.answer.hasValue() ? this.answer.value() : undefined));
  /** Somebody else is signed in with this browser, and has to agree first. */
  readonly question = signal<{ readonly member: UserModel; readonly owner: UserModel } | undefined>(undefined);
  /** The member can pay. When the back end ends the session, this becomes false. */
  readonly isAccepted = computed(() => !!this.member() && !this.question() && !!this.authentication.currentUserValue);
  /** There was no answer: the token may still be good. */
  readonly failed = computed(() => this.answer.status() === 'error');

  constructor(
    private readonly link: SigningLink,
    private readonly ask: (memberID: number, token: string) => Observable<Reply<UserModel | null>>,
    private readonly refused?: (message: string) => void,
  ) {
    whenOnline(() => this.failed() && this.tryAgain());
  }

  tryAgain(): void {
    this.answer.reload();
  }

  agree(member: UserModel): void {
    this.question.set(undefined);
    this.authentication.welcomeGuest(member);
    this.destroyRef.onDestroy(() => this.authentication.dismissGuest(member));
  }

  private accept({ status, message, data }: Reply<UserModel | null>): UserModel | undefined {
    if (status !== 'success') this.refused?.(message);
    if (status !== 'success' || !data) return undefined;
    const { owner } = this.authentication;
    if (owner && owner.id !== data.id) this.question.set({ member: data, owner });
    else this.agree(data);
    return data;
  }
}
