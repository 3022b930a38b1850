import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';
import { map } from 'rxjs';

import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { PostActions } from '../../common-components/post-card/post-actions';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { openSearch } from '../../components/bottom-sheets/search/search.component';
import { share } from '../../components/modals/share/share-modal.component';
import { IconDirective } from '../../helpers/icon.directive';
import { publicLink } from '../../helpers/links/public-link';
import { readRelationalRow } from '../../helpers/read-relational-row';
import { ChannelType } from '../../models/channel.model';
import { RelationalPostRow } from '../../models/post.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { Dialogs } from '../../services/dialogs';
import { pagedList } from '../../services/lists/paged-list';
import { Screens } from '../../services/screens';
import { Sheets } from '../../services/sheets';
import { DefaultStore } from '../default-store';
import { StoreBandComponent } from '../store-band.component';
import { goingLive } from './go-live';

/** The live sales of the default store, on the air, announced and recorded. */
@Component({
  selector: 'app-merchant-sessions-list',
  imports: [
    DateTextPipe,
    EndlessListComponent,
    IconDirective,
    IonContent,
    PlaceholderRowsComponent,
    RowOfDirective,
    StoreBandComponent,
  ],
  templateUrl: './merchant-sessions-list.component.html',
  styleUrl: './merchant-sessions-list.component.scss',
})
export class MerchantSessionsListComponent {
  private readonly actions = inject(PostActions);
  private readonly api = inject(ApiService);
  private readonly dialogs = inject(Dialogs);
  private readonly router = inject(Router);
  private readonly screens = inject(Screens);
  private readonly sheets = inject(Sheets);

  readonly goingLive = goingLive();

  protected readonly defaultStore = inject(DefaultStore);
  private readonly posts = pagedList(
    () => this.defaultStore.current()?.id,
    (storeID, page) =>
      this.api.GetPostByChannelID(storeID, page).pipe(
        // A store that the back end refuses to list has nothing to show.
        map((reply) => {
          const isNone = reply.status !== 'success' && page === 1;
          const rows = isNone ? [] : (reply.data ?? []).map((row) => readRelationalRow(row));
          return { ...reply, status: isNone ? 'success' : reply.status, data: rows };
        }),
      ),
    { key: ({ id }) => id },
  );
  /** The store's other posts come with them. */
  protected readonly sessions = { ...this.posts, rows: computed(() => this.posts.rows().filter(isLiveSale)) };

  protected viewLiveSchedule(post: RelationalPostRow): void {
    if (post.liveSessionVideo) this.screens.recordedSale(post, 'sessions');
    else this.screens.liveSchedule(post.id, 1);
  }

  openCommentsSheet(post: RelationalPostRow): void {
    if (post.postmodel)
      void this.actions.openCommentsSheet({ ...post.postmodel, id: String(post.id) }, { isSql: true });
  }

  openSearchSheet(): void {
    void openSearch(this.sheets, 'store');
  }

  playVideo({ id, video }: RelationalPostRow): void {
    this.screens.video(id, video?.url);
  }

  gotoStoreHome(): void {
    void this.router.navigate(['/home-merchant-area'], { queryParams: { _communityTypeID: ChannelType.store } });
  }

  protected share({ id, postType = 'LiveSale', title = '', postmodel }: RelationalPostRow): void {
    void share(this.dialogs, {
      contentType: postType,
      contentID: id,
      title,
      desc: 'Lumavo Media',
      url: publicLink.livesessionschedule(id),
      imageUrl: postmodel?.liveSale?.image,
    });
  }
}

const isLiveSale = ({ postmodel }: RelationalPostRow) => !!postmodel?.liveSale && postmodel.postType === 'LiveSale';
