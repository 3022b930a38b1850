import { Component, computed, inject, signal } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { ChipRowComponent } from '../../../common-components/chip-row.component';
import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { EndlessListComponent, RowOfDirective } from '../../../common-components/endless-list.component';
import { LiveSessionTimelineCardComponent } from '../../../common-components/live-session-timeline-card/live-session-timeline-card.component';
import { PlaceholderPostsComponent } from '../../../common-components/placeholder-posts.component';
import { evenIfRefused } from '../../../helpers/accepted';
import { ChannelType } from '../../../models/channel.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedList } from '../../../services/lists/loaded-list';
import { eachChoice } from '../../../services/lists/paged-list';
import { sessionList } from '../../../services/lists/session-list';

const allKinds = 0;

/** What communities and stores show live or have recorded, by category and by kind of channel. */
@Component({
  selector: 'app-live-timeline',
  imports: [
    EmptyStateComponent,
    ChipRowComponent,
    EndlessListComponent,
    IonSkeletonText,
    LiveSessionTimelineCardComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
  ],
  templateUrl: './live-time-line.component.html',
  styleUrl: './live-time-line.component.scss',
})
export class LiveTimeLineComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly emptyPicture = environment.noLiveSessionPicture;
  protected readonly kinds = [
    { value: allKinds, label: 'All' },
    { value: ChannelType.store, label: 'Stores' },
    { value: ChannelType.community, label: 'Communities' },
  ];
  protected readonly selectedKeyword = signal('All', eachChoice);
  protected readonly TypeID = signal<number>(allKinds);

  private readonly filtersKeywords = loadedList(
    () => ChannelType.store,
    (type) => this.api.GetAllowedCategories(type).pipe(evenIfRefused()),
  );
  protected readonly categories = computed(() => {
    const names = this.filtersKeywords.rows().map(({ name }) => ({ value: name, label: name }));
    return names.length ? [{ value: 'All', label: 'All' }, ...names] : [];
  });

  protected readonly liveSessions = sessionList(this.selectedKeyword, (keyword, page) => {
    // Chips that have not come have no "Try again" of their own: they are asked for again with the sessions.
    if (!this.filtersKeywords.rows().length) this.filtersKeywords.reload();
    return this.api.GetLiveTimeLine(this.authentication.memberID, page, keyword, this.TypeID());
  });

  protected setFilterType(name: string): void {
    this.selectedKeyword.set(name);
  }

  protected updateData(id: number): void {
    this.TypeID.set(id);
    void this.liveSessions.replace();
  }
}
