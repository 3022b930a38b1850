/*
 * Shows a bought video as a card and opens the player for it. The card has no state beyond its
 * inputs: the title on it is derived from the video, and playing hands the video's data to the
 * `/video` route as query parameters.
 */
import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';

import { PictureComponent } from '../../common-components/picture.component';
import { IconDirective } from '../../helpers/icon.directive';
import { shortTitle } from '../../helpers/posts/short-title';
import { PurchasedVideo } from '../../models/purchase.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';

/** A video that the member has bought, and may watch. */
@Component({
  selector: 'app-video-card',
  imports: [DateTextPipe, IconDirective, PictureComponent],
  templateUrl: './video-card.component.html',
  styleUrl: './purchase-card.scss',
  host: { class: 'card' },
})
export class VideoCardComponent {
  readonly video = input.required<PurchasedVideo>();
  /** As the merchant area lists them: without the year and the currency. */
  readonly merchant = input(false, { transform: booleanAttribute });

  private readonly router = inject(Router);

  /**
   * For display only: `playVideo` passes on the full title.
   */
  protected readonly title = computed(() => shortTitle(this.video().title));

  protected playVideo(): void {
    // The shorthand below turns these local names into the names of the query parameters, so
    // renaming one here changes what the `/video` route receives.
    const { url: _url, title: _title, postID: _contentID } = this.video();
    void this.router.navigate(['/video'], { queryParams: { _url, _title, _contentType: 'Video', _contentID } });
  }
}
