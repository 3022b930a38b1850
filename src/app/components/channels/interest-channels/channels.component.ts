/*
 * Loads the channels of one interest and lets the member go on to the home screen once at least
 * one of them is subscribed. The inputs decide which request is made: by the given prefix, or by
 * the interest found in the signed-in account. The replies pass through `Subscriptions`, which is
 * asked again for each channel's state when the member wants to leave. Leaving runs through
 * `oneAtATime`, and it includes a question and a reload of the account before the next screen
 * opens.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton, IonContent, IonSkeletonText } from '@ionic/angular';
import { firstValueFrom, NEVER, Observable } from 'rxjs';

import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../common-components/list-state.component';
import { evenIfRefused } from '../../../helpers/accepted';
import { IconDirective } from '../../../helpers/icon.directive';
import { nextScreen } from '../../../helpers/pages/next-screen';
import { getBoolean, idFrom } from '../../../helpers/utils';
import { InterestChannel } from '../../../models/interests.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { loadedList } from '../../../services/lists/loaded-list';
import { NotificationService } from '../../../services/notification.service';
import { oneAtATime } from '../../../services/one-at-a-time';
import { Subscriptions } from '../../../services/subscriptions';
import { confirm } from '../../modals/confirmdialogs.component';
import { InterestChannelComponent } from './interest-channel.component';

/** The channels that fit an interest, for a first subscription. */
@Component({
  selector: 'app-channels',
  imports: [
    EmptyStateComponent,
    IconDirective,
    InterestChannelComponent,
    IonButton,
    IonContent,
    IonSkeletonText,
    ListStateComponent,
  ],
  templateUrl: './channels.component.html',
  styleUrl: './channels.component.scss',
})
export class ChannelsComponent {
  readonly subCategoryPrefixID = input(0, { transform: idFrom });
  readonly isFirstTime = input(false, { transform: getBoolean });

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly open = nextScreen();
  private readonly router = inject(Router);
  private readonly subscriptions = inject(Subscriptions);

  /**
   * Both inputs are read in the first function and handed to the second as one value, so the
   * request depends on nothing else from the route. With `isFirstTime` set, the prefix input is
   * ignored.
   */
  protected readonly channels = loadedList(
    () => ({ isFirstTime: this.isFirstTime(), prefixID: this.subCategoryPrefixID() }),
    ({ isFirstTime, prefixID }) =>
      (isFirstTime ? this.getChannelsOfNewInterest() : this.getChannels(prefixID)).pipe(
        evenIfRefused(),
        this.subscriptions.renewed(),
      ),
  );
  protected readonly leaving = oneAtATime();

  /**
   * Having no rows is not enough: while the list loads, or after it has failed, the rows may be
   * missing too, and `gotoHome` must not send the member away then.
   */
  private readonly isEmpty = computed(
    () => !this.channels.isLoading() && !this.channels.failed() && !this.channels.rows().length,
  );

  /**
   * Without a subscription the member gets a warning and stays, unless the list is empty: then
   * nothing here could be subscribed to, and the category screen opens instead.
   */
  protected gotoHome(): void {
    void this.leaving.run(async () => {
      // The state comes from `Subscriptions` and not from the row's own field, so that the check
      // goes by the same source for every row.
      if (!this.channels.rows().some((channel) => this.subscriptions.latest(channel).isSubscribed)) {
        this.notifications.showWarning('You must subscribe atleast one channel.');
        if (this.isEmpty()) await this.back();
      } else if (await confirm(this.dialogs, 'Have you done subscribing channels?')) {
        // The home screen opens only after the account has been reloaded with success. Otherwise
        // the member stays here and sees a failure message, and can try again.
        if (await firstValueFrom(this.authentication.reloadAccount())) await this.open('/home_member');
        else this.notifications.showFailure();
      }
    });
  }

  protected back(): Promise<boolean> {
    return this.router.navigate(['/category']);
  }

  /** By the interest that the account lists first, which is the one saved last. */
  private getChannelsOfNewInterest(): Observable<Reply<InterestChannel[] | null>> {
    const interest = this.authentication.currentUserValue?.memberInfo?.catergoryPreferences?.[0];
    if (!interest?.categoryID || !interest.subCategoryID) {
      // Replacing the URL keeps this screen out of the history: going back would otherwise lead
      // here and be redirected again.
      void this.router.navigate(['/category'], { replaceUrl: true });
      // `NEVER` neither emits nor completes, so no reply reaches the list while the router leaves.
      // An empty reply would count as a loaded list without channels.
      return NEVER;
    }
    // An interest saved without a prefix is looked up by its subcategory, which the check above
    // has made sure of.
    return interest.subCategoryPrefixID
      ? this.getChannels(interest.subCategoryPrefixID)
      : this.api.GetChannelsBySubCategory(interest.subCategoryID, this.authentication.memberID);
  }

  private getChannels(prefixID: number): Observable<Reply<InterestChannel[] | null>> {
    return this.api.GetChannelsBySubCategoryPrefix(prefixID, this.authentication.memberID);
  }
}
