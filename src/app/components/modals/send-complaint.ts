import { inject } from '@angular/core';

import { accepted } from '../../helpers/accepted';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { MemberComplain } from '../../models/post-reaction.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';

/** For dialogs that report abuse: the member can go on at once, and hears later how it went. */
export function complaintSender(): (complaint: Omit<MemberComplain, 'memberID'>) => void {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const notifications = inject(NotificationService);
  const sending = oneAtATime();
  return (complaint) =>
    void sending.run(async () => {
      const refused = 'Could not report right now. please try again later.';
      const { memberID } = authentication;
      await accepted(api.SaveMemberComplain({ ...complaint, memberID }), 'error', refused);
      notifications.showSuccess(`${complaint.contentType} has been reported as abused.`);
    });
}
