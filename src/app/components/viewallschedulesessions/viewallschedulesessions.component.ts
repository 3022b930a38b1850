/*
 * Loads the announced live sales page by page for the signed-in member and opens the screen of one
 * of them. The member's ID is read through a function, and `pagedList` hands it on to the request
 * together with the page. Rows are converted on their way from the API to the list, so the
 * template gets them in their final form.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';

import { environment } from '../../../environments/environment';
import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { PictureComponent } from '../../common-components/picture.component';
import { readRelationalRow } from '../../helpers/read-relational-row';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { pagedList } from '../../services/lists/paged-list';
import { Screens } from '../../services/screens';

/** The live sales that stores have announced, the next one first. */
@Component({
  selector: 'app-viewallschedulesessions',
  imports: [DateTextPipe, EndlessListComponent, PictureComponent, RowOfDirective],
  templateUrl: './viewallschedulesessions.component.html',
  styleUrl: './viewallschedulesessions.component.scss',
})
export class ViewallschedulesessionsComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly screens = inject(Screens);

  protected readonly defaultLogo = environment.defaultLogo;
  /**
   * A reply whose `data` is null or missing becomes an empty page, since `map` needs an array. The
   * spread keeps the other fields of the reply, such as its status, and replaces only the rows.
   */
  protected readonly upcomingposts = pagedList(
    () => this.authentication.memberID,
    (id, page) =>
      this.api
        .GetUpcommingSessions(id, page, 0)
        .pipe(map((reply) => ({ ...reply, data: (reply.data ?? []).map((row) => readRelationalRow(row)) }))),
    { key: ({ id }) => id },
  );

  protected viewLiveSchedule(postID: number): void {
    this.screens.liveSchedule(postID, 1);
  }
}
