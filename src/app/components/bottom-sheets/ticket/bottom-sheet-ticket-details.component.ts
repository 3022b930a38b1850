/*
 * Loads one event with the member's tickets by its id and offers to share it or to have the
 * tickets sent by email. `openTicketDetailsSheet` is the way in: it opens the component as a sheet
 * and hands it the id, from which both the loading and the email request start.
 */
import { Component, inject, input } from '@angular/core';

import { ListStateComponent } from '../../../common-components/list-state.component';
import { PictureComponent } from '../../../common-components/picture.component';
import { PleaseWaitComponent } from '../../../common-components/please-wait.component';
import { unlessRefused } from '../../../helpers/accepted';
import { IconDirective } from '../../../helpers/icon.directive';
import { TicketDetailsModel } from '../../../models/purchase.model';
import { DateTextPipe } from '../../../pipes/date-text.pipe';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedList, oneRow } from '../../../services/lists/loaded-list';
import { Sheets } from '../../../services/sheets';
import { shortLinkRequest } from '../../../services/short-link-request';
import { SocialMediaService } from '../../../services/social-media.service';
import { SheetFrameComponent } from '../sheet-frame.component';

/** An event, and all tickets that the member has for it. */
@Component({
  selector: 'app-bottom-sheets-ticket-details',
  imports: [
    DateTextPipe,
    IconDirective,
    ListStateComponent,
    PictureComponent,
    PleaseWaitComponent,
    SheetFrameComponent,
  ],
  templateUrl: './bottom-sheet-ticket-details.component.html',
  styleUrl: './bottom-sheet-ticket-details.component.scss',
})
export class BottomSheetTicketDetailsComponent {
  readonly eventID = input.required<number>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly socialMedia = inject(SocialMediaService);

  /**
   * The member's id is read inside the loader, so at each load and not once when the sheet is
   * created. `unlessRefused` stands before `oneRow`, so it sees the reply as the back end gave it.
   * The single event is then handled as a list of one row, which gives it the same states as other
   * loaded lists.
   */
  protected readonly details = loadedList(this.eventID, (id) =>
    this.api.GetPurchasedEvent(this.authentication.memberID, id).pipe(unlessRefused(), oneRow()),
  );

  /**
   * The picture is given twice: as the first argument of the link request and as part of the
   * preview, whose description stays empty.
   */
  share({ image, title }: TicketDetailsModel): void {
    this.socialMedia.share_with(shortLinkRequest(image, { title, description: '', picture: image }));
  }

  /**
   * The answer is not used here. The subscription is still needed, as a cold observable sends
   * nothing until somebody subscribes.
   */
  SendTicketPurcahseEmail(): void {
    this.api.SendTicketPurcahseEmail(this.authentication.memberID, this.eventID()).subscribe();
  }
}

/**
 * Callers need only the id and the `Sheets` service, not the component. The key `eventID` must
 * keep the name of the component's input.
 */
export async function openTicketDetailsSheet(sheets: Sheets, eventID: number): Promise<void> {
  await sheets.open(BottomSheetTicketDetailsComponent, { eventID }, { label: 'Tickets Details', static: true });
}
