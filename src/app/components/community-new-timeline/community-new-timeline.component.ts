/*
 * Shows community posts as an endless list with category chips above it. One list object from
 * `communityPosts` holds the rows and the chosen category: the chips change the category there,
 * and a filtered view of the same object feeds the list. When nothing is found, a channel search
 * takes the place of the posts, and searching reloads them.
 */
import { Component, computed } from '@angular/core';

import { ChipRowComponent } from '../../common-components/chip-row.component';
import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { TimelineCardComponent } from '../../common-components/timeline-card.component';
import { PostModel } from '../../models/post.model';
import { communityPosts } from '../../services/lists/community-posts';
import { FindChannelsComponent } from '../bottom-sheets/search/find-channels.component';

/** The posts of the channels that the member follows. */
@Component({
  selector: 'app-community-new-timeline',
  imports: [
    ChipRowComponent,
    EndlessListComponent,
    FindChannelsComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
    TimelineCardComponent,
  ],
  template: `
    <app-endless-list pullText="" [list]="posts" [rowsLeft]="1" [renewsTop]="true">
      <app-chip-row
        aria-label="Categories"
        [chips]="community.chips"
        [chosen]="community.CategoryID()"
        (choose)="community.setFilterType($event)"
      />
      <app-placeholder-posts placeholder />
      <app-find-channels empty (searched)="posts.reload()" />
      <ng-template [appRowOf]="posts" let-post><app-timeline-card [post]="post" /></ng-template>
    </app-endless-list>
  `,
})
export class CommunityNewTimelineComponent {
  protected readonly community = communityPosts();
  /**
   * Only `rows` is replaced. The other members are those of `community`, so a reload through
   * `posts` acts on the same list that the chips change.
   */
  protected readonly posts = {
    ...this.community,
    rows: computed(() => this.community.rows().filter((post) => this.isDrawn(post))),
  };

  /**
   * A type that is not named here is left out, and so is a text post with an empty text.
   */
  private isDrawn({ postType, text }: PostModel): boolean {
    if (postType === 'Text') return !!text;
    // Announced live sales appear only while no category is chosen. As `CategoryID` is read inside
    // the computed rows, choosing one removes them at once.
    if (postType === 'LiveSaleSchedule') return !this.community.CategoryID();
    return ['Image', 'Event', 'Video', 'Jobs', 'Announcement'].includes(postType);
  }
}
