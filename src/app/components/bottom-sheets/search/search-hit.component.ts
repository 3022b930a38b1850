/*
 * Stands behind the card of one found post: from `hit` it derives the pictures to show and whether
 * tags belong to them. `open` closes the sheet before it leads to a screen, and the way to the
 * author's channel goes through it too.
 */
import { Component, computed, input } from '@angular/core';

import { PictureComponent } from '../../../common-components/picture.component';
import { CardHeaderComponent } from '../../../common-components/post-card/card-header.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { SearchModel } from '../../../models/search.model';
import { DateAgoPipe } from '../../../pipes/date-ago.pipe';
import { DateTextPipe } from '../../../pipes/date-text.pipe';
import { picturesOf } from './hit-pictures';
import { hitOpener } from './open-hit';

/** A post that the search has found. Its picture opens it, its author the channel. */
@Component({
  selector: 'app-search-hit',
  imports: [CardHeaderComponent, DateAgoPipe, DateTextPipe, IconDirective, PictureComponent],
  templateUrl: './search-hit.component.html',
  styleUrl: './search-hit.component.scss',
  host: { class: 'timeline-card', '[class.film]': "hit().postType === 'Video'" },
})
export class SearchHitComponent {
  readonly hit = input.required<SearchModel>();

  /**
   * `hitOpener` calls `inject`, so it has to run while the component is being created, not at the
   * tap.
   */
  protected readonly open = hitOpener();
  protected readonly pictures = computed(() => picturesOf(this.hit()));
  /** The other kinds show no tags. */
  protected readonly hasTags = computed(() => ['Image', 'Event', 'Video'].includes(this.hit().postType ?? ''));

  protected gotoChannelHome(): void {
    const { authorID = 0, communityTypeID } = this.hit();
    // The check is inside the callback, so the sheet closes even for a hit without a channel type.
    this.open((screens) => {
      if (communityTypeID) screens.channel(authorID, communityTypeID);
    });
  }
}
