/*
 * Shows one award as the single row of a list and lets the member vote, revote, share the poll or
 * open a nominee. A vote is confirmed, sent, marked in the loaded row and then followed by a
 * reload. Revoting only changes the loaded row, so that the choice shows again; the new vote takes
 * the same path as the first.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton, IonContent, IonProgressBar } from '@ionic/angular';

import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { accepted, unlessRefused } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { publicLink } from '../../helpers/links/public-link';
import { showTitle } from '../../helpers/pages/show-title';
import { idFrom } from '../../helpers/utils';
import { AwardModel, NomineeModel } from '../../models/award.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList, oneRow, orGone } from '../../services/lists/loaded-list';
import { oneAtATime } from '../../services/one-at-a-time';
import { UnknownOutcome } from '../../services/rest-client';
import { confirm } from '../modals/confirmdialogs.component';
import { share } from '../modals/share/share-modal.component';

/** A poll, in which the member votes for one nominee. */
@Component({
  selector: 'app-polling',
  imports: [
    DateTextPipe,
    IconDirective,
    IonButton,
    IonContent,
    IonProgressBar,
    ListStateComponent,
    PictureComponent,
    PlaceholderPostsComponent,
  ],
  templateUrl: './polling.component.html',
  styleUrl: './polling.component.scss',
})
export class PollingComponent {
  /**
   * Stays text because sharing passes it on as it is; `idFrom` makes the number for loading.
   */
  readonly award_id = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly router = inject(Router);

  /**
   * `oneRow` fits the single award into a list, so the other members read it as `rows()[0]` and
   * alter it through `change`.
   */
  protected readonly awards = orGone(
    loadedList(
      () => idFrom(this.award_id()),
      (id) => this.api.GetAwardByID(id, this.authentication.accountID).pipe(unlessRefused(), oneRow()),
    ),
  );
  protected readonly voting = oneAtATime();

  constructor() {
    // There is no row before the award has loaded, and the title is 'Polling' until then.
    const award = computed(() => this.awards.rows()[0]);
    showTitle(() => award()?.title ?? 'Polling');
  }

  protected insertVote({ id: award_id }: AwardModel, { id: nominee_id, title }: NomineeModel): void {
    void this.voting.run(async () => {
      // The question is asked inside the run, so `voting` spans the dialog as well as the request.
      // Declining ends the run with nothing sent or changed.
      if (!(await this.isSure(`Are you sure you want to vote for ${title}?`))) return;
      const user_id = this.authentication.accountID;
      try {
        await accepted(this.api.InsertNomineeVote({ award_id, nominee_id, user_id }));
      } catch (failure) {
        // The award tells whether the vote has arrived.
        if (failure instanceof UnknownOutcome) this.awards.reload();
        // Thrown on so that the run learns of the failure and the lines below, which mark the
        // award as voted, are skipped.
        throw failure;
      }
      // The vote counts, also when the award can't be loaded anew.
      this.awards.change((award) => ({ ...award, user_voted: 1, selected_nominee: title }));
      // Comes after the local change, which sets just `user_voted` and `selected_nominee`; the
      // other values of the award stay as loaded until this brings them anew.
      this.awards.reload();
    });
  }

  /** Offers the choice again. The vote that was given counts until there is a new one. */
  protected async changeOfMind(): Promise<void> {
    if (!(await this.isSure('Are you sure you want to revote and change your mind?'))) return;
    // Nothing is sent here. The 0 lives in the loaded row alone, so a reload before the new vote
    // brings back what the server has.
    this.awards.change((award) => ({ ...award, user_voted: 0 }));
  }

  protected share({ title }: AwardModel): void {
    const contentID = this.award_id() ?? '';
    const url = publicLink.polling(contentID);
    void share(this.dialogs, { contentType: 'polling', contentID, title, desc: 'Lumavo Media', url });
  }

  protected goToPollingDetail({ id: award_id }: AwardModel, { id: nominee_detail }: NomineeModel): void {
    // The parameters bear the names of the inputs of `PollingDetailsComponent`; a rename has to be
    // made in both places.
    void this.router.navigate(['/polling-details'], { queryParams: { award_id, nominee_detail } });
  }

  private isSure(message: string): Promise<boolean> {
    return confirm(this.dialogs, { title: 'Confirm!', message });
  }
}
