import { computed, DestroyRef, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { map, Observable, of } from 'rxjs';

import { Reply } from '../../models/reply.model';
import { UserModel } from '../../models/user.model';
import { AuthenticationService } from '../../services/authentication.service';
import { whenOnline } from '../../services/when-online';

/** Whom a link names, and the token that the back end takes once. Both are texts, or missing. */
export interface SigningLink {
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
      memberID && token ? this.ask(memberID, token).pipe(map((reply) => this.accept(reply))) : of(false),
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
    private readonly ask: (memberID: number, token: string) => Observable<Reply<UserModel | null>>,
    private readonly refused?: (message: string) => void,
  ) {
    whenOnline(() => this.failed() && this.tryAgain());
  }

  tryAgain(): void {
    this.answer.reload();
  }

  private accept({ status, message, data }: Reply<UserModel | null>): boolean {
    if (status !== 'success') this.refused?.(message);
    if (status !== 'success' || !data) return false;
    this.authentication.welcomeGuest(data);
    this.destroyRef.onDestroy(() => this.authentication.dismissGuest(data));
    return true;
  }
}
