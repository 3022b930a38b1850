/*
 * Shows community posts in an endless list, starting from the posts in the timeline cache. The
 * cached posts are handed to `communityPosts`, whose list then supplies rows, chips and the chosen
 * category. Before the rows reach the template, those without the content that their type needs
 * are filtered out.
 */
import { Component, computed } from '@angular/core';

import { ChipRowComponent } from '../../common-components/chip-row.component';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { EndlessListComponent, RowOfDirective } from '../../common-components/endless-list.component';
import { PlaceholderPostsComponent } from '../../common-components/placeholder-posts.component';
import { TimelineCardComponent } from '../../common-components/timeline-card.component';
import { timelineCache } from '../../helpers/posts/timeline-cache';
import { PostModel } from '../../models/post.model';
import { communityPosts } from '../../services/lists/community-posts';

/**
 * An earlier form of the communities' timeline, to which push messages still lead. Until it is loaded, it shows the posts that
 * the member has seen last.
 */
@Component({
  selector: 'app-community-timeline',
  imports: [
    ChipRowComponent,
    EmptyStateComponent,
    EndlessListComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
    TimelineCardComponent,
  ],
  template: `
    <app-endless-list
      emptyText="Nothing found but definitely we are getting more communities onboard soon."
      [list]="posts"
      [renewsTop]="true"
    >
      <app-chip-row
        aria-label="Categories"
        [chips]="community.chips"
        [chosen]="community.CategoryID()"
        (choose)="community.setFilterType($event)"
      />
      <div placeholder>
        @if (known && !known.length) {
          <app-empty-state text="Please wait..." />
        } @else {
          <app-placeholder-posts />
        }
      </div>
      <ng-template [appRowOf]="posts" let-post><app-timeline-card [post]="post" /></ng-template>
    </app-endless-list>
  `,
})
export class CommunityTimeLineComponent {
  /**
   * Read once, when the component is created. The placeholder tells two cases apart: an empty
   * cached list shows "Please wait...", while a missing one, or one with posts, shows placeholder
   * posts.
   */
  protected readonly known = timelineCache.read();
  /**
   * Field order matters: `known` must be set before this line runs, and `community` before `posts`
   * copies its members.
   */
  protected readonly community = communityPosts(this.known);
  protected readonly posts = { ...this.community, rows: computed(() => this.community.rows().filter(isDrawn)) };
}

/** Whether this timeline draws the post. It leaves out announced live sales, and posts without their content. */
function isDrawn({ postType, image, images, video, event, jobs }: PostModel): boolean {
  // Maps each type to what a post of that type can't be drawn without. An image post with `image`
  // null still counts if it has `images`; texts and announcements need nothing more.
  const content: Partial<Record<typeof postType, unknown>> = {
    Image: image ?? images,
    Video: video,
    Event: event,
    Jobs: jobs,
    Text: true,
    Announcement: true,
  };
  // A type without an entry, such as `LiveSaleSchedule`, gives undefined and is therefore left
  // out.
  return !!content[postType];
}
