/*
 * Gives a dialog a function that reports content as abusive in the name of the current member.
 */
import { inject } from '@angular/core';

import { MemberComplain } from '../../models/post-reaction.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { sentLater } from './sent-later';

/** For dialogs that report abuse. */
export function complaintSender(): (complaint: Omit<MemberComplain, 'memberID'>) => void {
  // Injected here and not in the returned function, which is called later, on a tap, when there is
  // no injection context any more.
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const send = sentLater();
  return (complaint) =>
    send(api.SaveMemberComplain({ ...complaint, memberID: authentication.memberID }), {
      sent: `${complaint.contentType} has been reported as abused.`,
      refused: 'Could not report right now. please try again later.',
    });
}
