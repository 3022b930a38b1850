import { inject, signal } from '@angular/core';
import { Observable } from 'rxjs';

import { accepted } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { oneAtATime } from '../../services/one-at-a-time';

/** Has purchases sent to the member by e-mail. */
export function purchaseEmails() {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const sending = oneAtATime();

  const emailsOf = <ID>(send: (memberID: number, purchaseID: ID) => Observable<Reply>) => {
    /** The index of the row whose e-mail is on its way, and of the one whose e-mail was sent; -1 for none. */
    const loading = signal(-1);
    const sent = signal(-1);
    return {
      loading: loading.asReadonly(),
      sent: sent.asReadonly(),
      send: (purchaseID: ID, index: number): void =>
        void sending.run(async () => {
          loading.set(index);
          sent.set(-1);
          try {
            await accepted(send(authentication.memberID, purchaseID));
            sent.set(index);
          } finally {
            loading.set(-1);
          }
        }),
    };
  };

  return {
    videos: emailsOf(api.SendVideoPurcahseEmail),
    tickets: emailsOf(api.SendTicketPurcahseEmail),
  };
}
