/*
 * Shows one post as an announced live sale. The post id comes in as an input, `shownPost` turns it
 * into the post, and everything else derives from that: the line of hash tags, whether the sale is
 * still to come, and the reminder sheet. The time check also reads a clock, so its answer can
 * change while the page stays open and the post does not.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { FilmComponent } from '../../common-components/film.component';
import { PictureComponent } from '../../common-components/picture.component';
import { PostActions } from '../../common-components/post-card/post-actions';
import { postKinds } from '../../common-components/post-card/post-kinds';
import { PostAuthorComponent } from '../../common-components/post-page/post-author.component';
import { PostPageComponent } from '../../common-components/post-page/post-page.component';
import { PostToolsComponent } from '../../common-components/post-page/post-tools.component';
import { shownPost } from '../../common-components/post-page/shown-post';
import { TimeLeftComponent } from '../../common-components/time-left.component';
import { IconDirective } from '../../helpers/icon.directive';
import { publicLink } from '../../helpers/links/public-link';
import { clock } from '../../helpers/pages/clock';
import { hashTags } from '../../helpers/posts/hash-tags';
import { PostLiveSale, PostModel } from '../../models/post.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { Sheets } from '../../services/sheets';
import { remindOfLiveSale } from '../bottom-sheets/livesale-follow-up.component';

/** Reports name the announcement in their own way. */
const kind = { ...postKinds.LiveSaleSchedule, report: 'Post', reportLink: publicLink.livesaleschedule };

/** One announced live sale, with its comments. */
@Component({
  selector: 'app-livescheduledetail',
  imports: [
    DateTextPipe,
    FilmComponent,
    IconDirective,
    IonButton,
    PictureComponent,
    PostAuthorComponent,
    PostPageComponent,
    PostToolsComponent,
    TimeLeftComponent,
  ],
  templateUrl: './livescheduledetail.component.html',
  styles: `
    app-time-left {
      margin: 0 var(--space-4) var(--space-4);
    }
  `,
})
export class LivescheduledetailComponent {
  readonly _postId = input<string>();

  private readonly sheets = inject(Sheets);
  protected readonly actions = inject(PostActions);
  protected readonly kind = kind;

  /**
   * Takes the input signal itself, not its value: inputs have no value yet when fields are set up.
   */
  protected readonly shown = shownPost(this._postId);
  /**
   * Category tags are parted by blanks, while the sale's own tags run together as one word: ['#a',
   * '#b'] and ['#c', '#d'] give "#a #b #c#d".
   */
  protected readonly labels = computed(() => {
    const { category, liveSale } = this.shown.post() ?? {};
    return [...hashTags(category), hashTags(liveSale?.tags).join('')].join(' ');
  });

  private readonly now = clock();
  /**
   * False without a sale, once `hasStarted` is set even if the start time lies ahead, and at the
   * very moment of the start. A start time that can't be parsed gives NaN, which compares as false
   * too.
   */
  protected readonly isComing = computed(() => {
    const sale = this.shown.post()?.liveSale;
    return !!sale && !sale.hasStarted && Date.parse(sale.startTime) > this.now();
  });

  /**
   * A post without a `liveSaleID` passes 0 on.
   */
  protected remind(sale: PostLiveSale, { liveSaleID = 0 }: PostModel): void {
    void remindOfLiveSale(this.sheets, sale, liveSaleID);
  }
}
