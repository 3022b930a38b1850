import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { accepted, noneIfRefused } from '../../helpers/accepted';
import { onReturn } from '../../helpers/pages/on-visit';
import { FollowedEvent } from '../../models/event.model';
import { DateAgoPipe } from '../../pipes/date-ago.pipe';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { Screens } from '../../services/screens';

/** The events that the member wants to be reminded of. */
@Component({
  selector: 'app-my-events',
  imports: [
    DateAgoPipe,
    DateTextPipe,
    EmptyStateComponent,
    IonContent,
    ListStateComponent,
    PictureComponent,
    PlaceholderRowsComponent,
  ],
  templateUrl: './my-events.component.html',
  styleUrl: './my-events.component.scss',
})
export class MyEventsComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  protected readonly screens = inject(Screens);

  protected readonly events = loadedList(
    () => this.authentication.memberID,
    (memberID) => this.api.GetMemberFollowedEvents(memberID).pipe(noneIfRefused()),
    // The member may have added a reminder on another page.
    onReturn,
  );
  protected readonly removing = oneAtATime();

  protected removeReminder({ id: eventID }: FollowedEvent): void {
    const { memberID } = this.authentication;
    void this.removing.run(async () => {
      const removal = this.api.DeleteEventFollowUp({ eventID, memberID });
      const refused = 'Unable to remove event reminder. please try again.';
      await this.events.reloadAfter(accepted(removal, 'warning', refused));
      this.notifications.showSuccess('Event reminder removed.');
    });
  }
}
