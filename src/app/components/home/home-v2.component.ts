import { Component, inject } from '@angular/core';

import { FeedComponent, RowOfDirective } from '../../common-components/feed.component';
import { PictureComponent } from '../../common-components/picture.component';
import { onVisit } from '../../helpers/on-visit';
import { pagedList } from '../../helpers/paged-list';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';

/** The member's first screen: what all channels have posted. */
@Component({
  selector: 'app-home-v2',
  imports: [FeedComponent, PictureComponent, RowOfDirective],
  template: `
    <app-feed emptyText="Nothing has been posted yet." [list]="posts" [rowsLeft]="0">
      <ng-template [appRowOf]="posts" let-post>
        <article>
          <h2>{{ post.title }}</h2>
          @if (post.image?.url; as picture) {
            <app-picture [src]="picture" />
          }
          <p>{{ post.authorName }}</p>
        </article>
      </ng-template>
    </app-feed>
  `,
  styles: `
    article {
      margin: var(--space-3) var(--space-4);
      padding: var(--space-4);
      background: var(--color-surface);
      border-radius: var(--radius);
    }

    app-picture {
      aspect-ratio: 4 / 3;
    }
  `,
})
export class HomeV2Component {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly posts = pagedList(
    (page) => {
      const { memberID, regionID } = this.authentication;
      return this.api.GetHomeTimeLine(memberID, page, 'All', 0, regionID, 10);
    },
    { key: ({ id }) => id },
  );

  constructor() {
    onVisit(() => void this.posts.reload());
  }
}
