import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';

import { ChipRowComponent } from '../../common-components/chip-row.component';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { all, chips } from '../../helpers/posts/timeline-chips';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { eachChoice } from '../../services/lists/paged-list';
import { postList } from '../../services/lists/post-list';
import { PostState } from '../../services/post-state';
import { SharedService } from '../../services/shared.service';
import { FavoriteEntryComponent } from './favorite-entry.component';

/** The posts that the member has kept. */
@Component({
  selector: 'app-my-favorite',
  imports: [
    ChipRowComponent,
    EmptyStateComponent,
    FavoriteEntryComponent,
    EndlessListComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
  ],
  template: `
    <app-endless-list [list]="posts" [canRefresh]="false" [renewsTop]="true">
      <app-chip-row
        aria-label="Kinds of posts"
        [chips]="chips"
        [chosen]="chip().value"
        (choose)="setFilterType($event)"
      />
      <app-placeholder-posts placeholder text="Please wait..." />
      <ng-template [appRowOf]="posts" let-post><app-favorite-entry [post]="post" /></ng-template>
      <app-empty-state empty text="No favorites yet!">
        <span>Like a post you, see. Save them here to your favorites</span>
      </app-empty-state>
    </app-endless-list>
  `,
})
export class MyFavoriteComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly state = inject(PostState);

  protected readonly chips = chips.filter(({ type }) => type !== 'Announcement');
  protected readonly chip = signal(all, eachChoice);

  protected readonly posts = postList(this.chip, ({ type, value }, page) =>
    this.api.GetFavoriteTimeLineApp(type ?? 'All', this.authentication.memberID, page, type ? 0 : value),
  );

  constructor() {
    inject(SharedService)
      .getfavouriteContent.pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.posts.remove((post) => !this.state.latest(post).isFavourite);
      });
  }

  protected setFilterType(id: number): void {
    this.chip.set(this.chips.find(({ value }) => value === id) ?? all);
  }
}
