import { inject } from '@angular/core';
import { Observable } from 'rxjs';

import { accepted } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';

/** For dialogs that close as soon as the member has submitted them: the member goes on, and hears later how it went. */
export function sentLater(): (request: Observable<Reply>, words: { sent: string; refused: string }) => void {
  const notifications = inject(NotificationService);
  const sending = oneAtATime();
  return (request, { sent, refused }) =>
    void sending.run(async () => {
      await accepted(request, 'error', refused);
      notifications.showSuccess(sent);
    });
}
