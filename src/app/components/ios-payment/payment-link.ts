import { computed, Directive, inject, input } from '@angular/core';

import { AuthenticationService } from '../../services/authentication.service';
import { LinkSignIn } from './link-sign-in';

export const text = (value: string | undefined) => value ?? '';

/** The address of a page on which a post, a channel or a live session is paid for. */
@Directive()
export abstract class PaymentLink {
  readonly contentID = input('', { transform: text });
  readonly channelID = input('', { transform: text });
  readonly contentType = input('', { transform: text });
  readonly postID = input('', { transform: text });
  readonly memberID = input('', { transform: text });
  readonly token = input<string>();

  protected readonly authentication = inject(AuthenticationService);
  protected readonly signIn = new LinkSignIn(this, (memberID, token) =>
    this.authentication.AuthenticateMemberID(memberID, token),
  );

  /** What is paid for; undefined until the member is signed in. */
  protected readonly content = computed(() =>
    this.signIn.isAccepted()
      ? {
          contentID: this.contentID(),
          channelID: Number(this.channelID()),
          contentType: this.contentType(),
          postID: this.postID(),
        }
      : undefined,
  );
}
